/** Runs in the page, so it may use nothing from outside itself. It tells its server of every event. */
export function playAnalytics(): void {
  const layer: object[] = ((window as { dataLayer?: object[] }).dataLayer ??= []);
  const report = (events: readonly object[]) => {
    for (const event of events) {
      void fetch('/outside/analytics', { method: 'POST', body: JSON.stringify(event) });
    }
  };
  report(layer);
  const push = layer.push.bind(layer);
  layer.push = (...events) => {
    report(events);
    return push(...events);
  };
}

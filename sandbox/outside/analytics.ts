/** Runs in the page, so it may use nothing from outside itself. It tells its server of every event. */
export function playAnalytics(): void {
  const layer: object[] = ((window as { dataLayer?: object[] }).dataLayer ??= []);
  // In the app on a phone the page stands elsewhere.
  const address = new URL('analytics', (document.currentScript as HTMLScriptElement).src);
  const report = (events: readonly object[]) => {
    for (const event of events) {
      void fetch(address, { method: 'POST', body: JSON.stringify(event) });
    }
  };
  report(layer);
  const push = layer.push.bind(layer);
  layer.push = (...events) => {
    report(events);
    return push(...events);
  };
}

type Answer = (next: () => unknown) => unknown;

/** The phone's back key, as the mobile kit passes it on: the highest priority answers first. */
export async function pressBackKey(): Promise<void> {
  const asked: { priority: number; answer: Answer }[] = [];
  const register = (priority: number, answer: Answer) => asked.push({ priority, answer });
  document.dispatchEvent(new CustomEvent('ionBackButton', { detail: { register } }));
  asked.sort((one, other) => one.priority - other.priority);
  const next = (): unknown => asked.pop()?.answer(next);
  await next();
}

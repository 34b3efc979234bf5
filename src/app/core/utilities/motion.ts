/** Whether the traveller has asked the phone for less movement. */
export function wantsLessMotion(): boolean {
  return matchMedia('(prefers-reduced-motion: reduce)').matches;
}

/** For what takes the place of another page by itself: it comes as the mobile kit's pages do. */
export function moveIn(page: Element, way: 'forward' | 'back'): void {
  if (wantsLessMotion()) return;
  const axis = document.documentElement.getAttribute('mode') === 'ios' ? 'X' : 'Y';
  const start = `translate${axis}(${way === 'back' ? -40 : 40}px)`;
  page.animate(
    { transform: [start, 'none'], opacity: [0, 1] },
    { duration: 280, easing: 'cubic-bezier(0.36, 0.66, 0.04, 1)' },
  );
}

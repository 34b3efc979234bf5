/**
 * Large type leaves no room for much that stands side by side: styles know it by `.large-type` around them.
 * They could ask a container for its width, but an iPhone with iOS 16 forgets to draw what stands in some
 * containers, or to let it take taps.
 */
export function tellLargeType(): void {
  const beyond = document.createElement('div');
  // What the screen has beyond the width of 14.5 letters.
  beyond.style.cssText =
    'position: fixed; visibility: hidden; block-size: 1px; inline-size: calc(100vw - 14.5rem)';
  document.body.append(beyond);
  const tell = () =>
    document.documentElement.classList.toggle('large-type', beyond.offsetWidth === 0);
  // The phone's owner may choose another size of text, or turn it, at any time.
  new ResizeObserver(tell).observe(beyond);
}

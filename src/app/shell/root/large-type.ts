/**
 * Large type leaves no room for much that stands side by side: styles know it by `.large-type` around them, and
 * by `.huge-type` where even a word may find no room. They could ask a container for its width, but an iPhone
 * with iOS 16 forgets to draw what stands in some containers, or to let it take taps.
 */
export function tellLargeType(): void {
  const line = document.createElement('div');
  // As wide as the screen, and as high as a letter.
  line.style.cssText = 'position: fixed; visibility: hidden; inline-size: 100vw; block-size: 1rem';
  document.body.append(line);
  // The phone's owner may choose another size of text, or turn it, at any time.
  new ResizeObserver(([{ contentRect }]) => {
    const letters = contentRect.width / contentRect.height;
    document.documentElement.classList.toggle('large-type', letters < 14.5);
    document.documentElement.classList.toggle('huge-type', letters < 10.5);
  }).observe(line);
}

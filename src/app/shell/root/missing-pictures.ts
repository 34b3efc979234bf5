/** The browser's sign for a picture that can't be had says nothing to anybody: its place stays empty. */
export function hideMissingPictures(): void {
  const show = (visibility: string) => (event: Event) => {
    if (event.target instanceof HTMLImageElement) event.target.style.visibility = visibility;
  };
  // Neither event bubbles, but both come by on their way down.
  document.addEventListener('error', show('hidden'), true);
  document.addEventListener('load', show(''), true);
}

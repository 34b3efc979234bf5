const nothing = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" width="2" height="1"/>')}`;

/** The browser's sign for a picture that can't be had says nothing to anybody: its place stays empty. */
export function hideMissingPictures(): void {
  const hide = ({ target }: Event) => {
    if (target instanceof HTMLImageElement && target.src !== nothing) target.src = nothing;
  };
  // The event doesn't bubble, but it comes by on its way down.
  document.addEventListener('error', hide, true);
}

/** How pages of others look that a traveller is led to. */
export const outsidePage = (heading: string, content: string) => `<!doctype html>
<html lang="en">
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width">
  <title>${heading}</title>
  <style>
    body { margin: 0; font: 17px/1.5 system-ui, sans-serif; color: #16232b; background: #f4f7f8 }
    main { display: grid; gap: 12px; max-width: 360px; margin: 48px auto; padding: 20px; text-align: center }
    h1, p { margin: 0 }
    form { display: grid; gap: 12px }
    button, a { box-sizing: border-box; min-height: 48px; padding: 10px; border: 1px solid #14324a; border-radius: 24px; font: inherit }
    button { background: #14324a; color: #fff }
    .second { background: #fff; color: #14324a }
    a { border-color: transparent; color: #14324a }
  </style>
  <main>
    <h1>${heading}</h1>
    ${content}
  </main>
</html>`;

/** Runs in the page, so it may use nothing from outside itself. The token tells the language. */
export function playWebChat(greetings: Readonly<Record<string, string>>): void {
  class WebChat extends HTMLElement {
    connectedCallback(): void {
      this.reset();
    }

    /**
     * Rebuilds the whole content, so an open panel is gone afterwards and the greeting follows the
     * token attribute of that moment. An unknown token gives an empty greeting.
     */
    reset(): void {
      const greeting = greetings[this.getAttribute('token') ?? ''] ?? '';
      this.innerHTML = `
        <div><button hidden></button></div>
        <dialog aria-label="Chat" style="box-sizing: border-box; width: 100%; max-width: none; height: 100%; max-height: none; padding: 0; border: 0">
          <div class="cl-header" style="background: #005b68; color: #fff">
            <button class="icon-button" aria-label="Close" style="font-size: 26px">×</button> Chat
          </div>
          <p style="margin: 16px; padding: 12px 16px; border-radius: 14px; background: #eef8f9">${greeting}</p>
        </dialog>`;
      // Relies on document order: the hidden launcher comes first, the close button second.
      const [launcher, close] = this.querySelectorAll('button');
      const panel = this.querySelector('dialog');
      launcher.onclick = () => panel?.showModal();
      close.onclick = () => panel?.close();
    }
  }
  // Elements already in the page are upgraded now, which runs their connectedCallback.
  customElements.define('destygo-webchat', WebChat);
}

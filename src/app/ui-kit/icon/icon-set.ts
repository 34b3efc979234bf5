import { DOCUMENT, inject, Service } from '@angular/core';

/**
 * Puts the drawings of all icons into the document, once. Out of a file beside it they would be
 * fetched anew with every page, and icons stay empty where two such requests cross.
 */
@Service()
export class IconSet {
  constructor() {
    void this.draw(inject(DOCUMENT).body);
  }

  private async draw(body: HTMLElement): Promise<void> {
    const answer = await fetch('assets/icons/set.svg');
    if (answer.ok) body.insertAdjacentHTML('beforeend', `<div hidden>${await answer.text()}</div>`);
  }
}

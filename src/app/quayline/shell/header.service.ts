import { Service, signal } from '@angular/core';
import type { HeaderButtons } from '../../ui-kit/header/header-options';
import { pathOf } from './back-table';

const TITLE = 'MANAGE_CARD.CARD_QUAY_LINE';

/** Titles of the wizards, by a part of their address. */
const titles: Readonly<Record<string, string>> = {
  children: 'QUAYLINE_HEADERS.CHILDREN',
  mine: 'QUAYLINE_HEADERS.MINE',
  others: 'QUAYLINE_HEADERS.OTHERS',
  vehicle: TITLE,
};

/**
 * The bar over the card list, the new cards and what leads there. Each page finds it as its address
 * wants it, and may change it as soon as it is made.
 */
@Service()
export class HeaderService {
  private readonly shownTitle = signal(TITLE);
  private readonly shownButtons = signal<HeaderButtons>({});
  /** A translation key. */
  readonly title = this.shownTitle.asReadonly();
  readonly buttons = this.shownButtons.asReadonly();

  setTitle(title: string): void {
    this.shownTitle.set(title);
  }

  setOnlyBackOption(): void {
    this.shownButtons.set({ back: true });
  }

  setPlusAndBackOption(): void {
    this.shownButtons.set({ back: true, plus: true });
  }

  setNoOptions(): void {
    this.shownButtons.set({});
  }

  followAddress(url: string): void {
    const path = pathOf(url);
    const wizard = path.find((part) => part in titles);
    const isChooser = path.at(-1) === 'new-card';
    this.setTitle(wizard ? titles[wizard] : isChooser ? 'QUAYLINE_HEADERS.NEWCARD' : TITLE);
    if (path.at(-1) === 'list') this.setPlusAndBackOption();
    else this.setOnlyBackOption();
  }
}

import { Component, ElementRef, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { isOnScreen } from '../../core/utilities/on-screen';

/**
 * Stands in a list that is drawn as it is read, whose element is positioned, and tells when less than
 * two screens of it are left:
 *
 *     drawnInTurn(() => this.trips().length, 2, () => this.end().isNear())
 */
@Component({
  selector: 'app-list-end',
  template: '',
  styles: `
    :host {
      position: absolute;
      inset: auto 0 0;
      block-size: 200vh;
      max-block-size: 100%;
      visibility: hidden;
      pointer-events: none;
    }
  `,
  host: { 'aria-hidden': 'true' },
})
export class ListEndComponent {
  readonly isNear = toSignal(
    isOnScreen(inject<ElementRef<HTMLElement>>(ElementRef).nativeElement),
    { initialValue: false },
  );
}

import { afterNextRender, Directive, ElementRef, inject } from '@angular/core';
import { takePlace } from '../../core/utilities/take-place';

/** On an element that comes where something else was, as the next step of a page does. */
@Directive({ selector: '[appInPlace]' })
export class InPlaceDirective {
  constructor() {
    const { nativeElement } = inject<ElementRef<Element>>(ElementRef);
    afterNextRender(() => takePlace(nativeElement));
  }
}

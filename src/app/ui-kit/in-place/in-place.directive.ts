import { afterNextRender, Directive, ElementRef, inject, Injector } from '@angular/core';
import { RouterOutlet } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { moveIn } from '../../core/utilities/motion';
import { takePlace } from '../../core/utilities/take-place';

/** On an element that comes where something else was, as the next step of a page does. */
@Directive({ selector: '[appInPlace]' })
export class InPlaceDirective {
  constructor() {
    const { nativeElement } = inject<ElementRef<Element>>(ElementRef);
    const injector = inject(Injector);
    const outlet = inject(RouterOutlet, { optional: true, self: true });
    if (!outlet) {
      afterNextRender(() => takePlace(nativeElement));
      return;
    }
    const navigation = inject(NavController);
    let page: Element | null = null;
    outlet.activateEvents.subscribe(() => {
      page?.remove();
      // The pages of the router's own outlets come after them.
      page = nativeElement.nextElementSibling;
      const { animation } = navigation.consumeTransition();
      afterNextRender(
        () => {
          if (takePlace(page!) && animation) moveIn(page!, animation);
        },
        { injector },
      );
    });
    // It is gone before what comes next is there: without it, a frame that is left would empty first.
    outlet.deactivateEvents.subscribe(() => page && nativeElement.after(page));
  }
}

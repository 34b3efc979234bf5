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
    outlet.activateEvents.subscribe(() => {
      const { animation } = navigation.consumeTransition();
      afterNextRender(
        () => {
          // The pages of the router's own outlets come after them.
          const page = nativeElement.nextElementSibling!;
          if (takePlace(page) && animation) moveIn(page, animation);
        },
        { injector },
      );
    });
  }
}

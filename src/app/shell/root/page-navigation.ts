import { Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';

/**
 * Whatever leads on moves forward, also to a page that replaces all before it: the kit would cut there.
 * "Back" and "close" say so with `animationDirection`, and what opens by itself isn't `animated`.
 */
@Injectable()
export class PageNavigation extends NavController {
  override setDirection(
    ...[direction, animated = true, ...motion]: Parameters<NavController['setDirection']>
  ): void {
    super.setDirection(direction, animated, ...motion);
  }
}

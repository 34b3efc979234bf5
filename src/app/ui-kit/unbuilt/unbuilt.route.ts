import { type Route } from '@angular/router';

/** An address whose page isn't built yet: whoever builds the page replaces its line. */
export function unbuilt(path: string): Route {
  return { path, loadComponent: () => import('./unbuilt.page').then((m) => m.UnbuiltPage) };
}

import { computed, type Signal } from '@angular/core';
import type { RouteEntry } from './route-entry';

export interface RouteNames {
  readonly origin: string;
  readonly destination: string;
}

/**
 * Both ends of a route, by name. Each list leaves out what the other end doesn't reach; once both are
 * chosen the origins are complete again, or nobody would get away from a route chosen by mistake.
 */
export function routeEnds(routes: Signal<readonly RouteEntry[]>, chosen: Signal<RouteNames>) {
  return {
    origins: computed(() => {
      const { origin, destination } = chosen();
      return optionsOf(
        routes()
          .filter(({ destino }) => origin || !destination || destino === destination)
          .map(({ origen }) => origen),
      );
    }),
    destinations: computed(() => {
      const { origin } = chosen();
      return optionsOf(
        routes()
          .filter(({ origen }) => !origin || origen === origin)
          .map(({ destino }) => destino),
      );
    }),
  };
}

export const isRoute = (routes: readonly RouteEntry[], { origin, destination }: RouteNames) =>
  routes.some(({ origen, destino }) => origen === origin && destino === destination);

/** The codes under which the club keeps a route. */
export function routeCodes(routes: readonly RouteEntry[], names: RouteNames): RouteNames {
  return {
    origin: routes.find(({ origen }) => origen === names.origin)?.codigoOrigen ?? '',
    destination: routes.find(({ destino }) => destino === names.destination)?.codigoDestino ?? '',
  };
}

const optionsOf = (names: readonly string[]) =>
  [...new Set(names)].map((name) => ({ value: name, text: name }));

import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import {
  concat,
  defer,
  endWith,
  ignoreElements,
  merge,
  type Observable,
  of,
  shareReplay,
  take,
  tap,
  timer,
} from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';
import { wholeRows } from '../../core/http/whole-answer';
import { currentLanguage } from '../../core/language/current-language';
import { StorageKey } from '../../core/storage/storage-keys';
import { StorageService } from '../../core/storage/storage.service';
import { optional } from '../../core/utilities/streams';
import { NEW_PORTS } from '../codes/new-ports';
import { DestinationName } from '../codes/port-codes';
import { hasPortName } from '../rules/port-names';
import type { RouteEntry } from './route-entry';

type PortNames = Readonly<Record<string, string>>;

/** Milliseconds that anybody waits for a name. */
const PATIENCE = 5000;
/** Milliseconds before a port is asked for again that has no name. */
const PAUSE = 60_000;

/** The catalogue of routes. Its ports join the texts of the app when they are new to it. */
@Service()
export class RutasService {
  private readonly communication = inject(CommunicationService);
  private readonly translate = inject(TranslateService);
  private readonly storage = inject(StorageService);

  private asked = { language: '', at: 0, names$: of(null) as Observable<unknown> };

  obtenerDatos(): Observable<readonly RouteEntry[]> {
    return this.communication
      .get<readonly RouteEntry[]>(api`ruta`, { idioma: currentLanguage(this.translate) }, 'list')
      .pipe(
        wholeRows('ruta', ['origen', 'destino', 'codigoOrigen', 'codigoDestino']),
        tap((routes) => this.learn(routes)),
      );
  }

  /** Tells once that these ports can be named in the language in use, or that nobody can name them. */
  knowPorts(...ports: readonly string[]): Observable<unknown> {
    const isKnown = (port: string) => hasPortName(port, (key) => this.translate.instant(key));
    const codes = ports.map((port) => port.trim()).filter(Boolean);
    if (codes.every(isKnown)) return of(null);
    return merge(this.nameNewPorts(), timer(PATIENCE)).pipe(take(1));
  }

  /** Once for all ports that have none; a name that comes late is seen wherever its port is shown. */
  nameNewPorts(): Observable<unknown> {
    const language = currentLanguage(this.translate);
    if (language !== this.asked.language || Date.now() - this.asked.at > PAUSE) {
      const kept$ = defer(() => this.storage.getReplaceableObject<PortNames>(StorageKey.newPorts));
      const names$ = concat(
        kept$.pipe(tap((names) => names && this.addTexts(names))),
        this.obtenerDatos().pipe(optional('the names of new ports')),
      ).pipe(ignoreElements(), endWith(null), shareReplay(1));
      this.asked = { language, at: Date.now(), names$ };
    }
    return this.asked.names$;
  }

  private learn(routes: readonly RouteEntry[]): void {
    const names = Object.fromEntries(
      routes
        .flatMap((route) => [
          [route.codigoOrigen, route.origen],
          [route.codigoDestino, route.destino],
          [route.puertoOrigen, route.origen],
          [route.puertoDestino, route.destino],
        ])
        .filter(([port]) => port && !Object.hasOwn(DestinationName, port)),
    ) as PortNames;
    if (!Object.keys(names).length) return;
    this.addTexts(names);
    // For a quay without a network.
    void this.storage.setObject(StorageKey.newPorts, names);
  }

  private addTexts(names: PortNames): void {
    this.translate.setTranslation(currentLanguage(this.translate), { [NEW_PORTS]: names }, true);
  }
}

import { injectAsync } from '@angular/core';
import type {
  MissingTranslationHandler,
  MissingTranslationHandlerParams,
} from '@ngx-translate/core';
import { NEW_PORTS } from '../../booking/codes/new-ports';

/** Whatever page is the first to show a port that came after this app has the company asked for its name. */
export class NewPortNames implements MissingTranslationHandler {
  private readonly routes = injectAsync(() =>
    import('../../booking/planning/rutas.service').then((m) => m.RutasService),
  );

  handle({ key }: MissingTranslationHandlerParams): string {
    if (key.startsWith(NEW_PORTS)) void this.nameThem();
    return key;
  }

  private async nameThem(): Promise<void> {
    const routes = await this.routes();
    routes.nameNewPorts().subscribe();
  }
}

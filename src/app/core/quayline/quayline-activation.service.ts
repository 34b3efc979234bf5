import { inject, Service } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import {
  catchError,
  concat,
  defer,
  distinctUntilChanged,
  EMPTY,
  ignoreElements,
  map,
  type Observable,
  of,
  switchMap,
  tap,
} from 'rxjs';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { AppInfo } from '../device/app-info';
import { loggable } from '../errors/loggable';
import { AuthService } from '../login/auth.service';
import { UserDataPersService } from '../member/user-data-pers.service';
import { StorageService } from '../storage/storage.service';
import { triedAgain } from '../utilities/streams';
import { ALL_OF_QUAYLINE, NO_QUAYLINE, type QuaylineActivation } from './quayline-activation';
import { QuaylineStateService } from './quayline-state.service';
import { QuaylineService } from './quayline.service';

/** The oldest version that knows the whole card service. */
const OLDEST_VERSION = '3.10.50';

/** Asks what of the card service is open to whoever is signed in. */
@Service()
export class QuaylineActivationService {
  private readonly configuration = inject(AppConfigurationService);
  private readonly appInfo = inject(AppInfo);
  private readonly auth = inject(AuthService);
  private readonly users = inject(UserDataPersService);
  private readonly quayline = inject(QuaylineService);
  private readonly storage = inject(StorageService);
  private hasFailed = false;

  constructor() {
    const state = inject(QuaylineStateService);
    this.users.memberLeft$.pipe(takeUntilDestroyed()).subscribe(() => state.forgetMember());
  }

  followMember(): Observable<QuaylineActivation> {
    // Until the device's member is back nobody can tell them from a guest, to whom nothing is open.
    const comeback$ = this.auth.refreshUserData().pipe(
      ignoreElements(),
      catchError(() => EMPTY),
    );
    return concat(comeback$, this.activations());
  }

  private activations(): Observable<QuaylineActivation> {
    return this.users.user$.pipe(
      map(({ data }) => data.docNumber),
      // A member is published again and again; only after a failure is it worth asking once more.
      distinctUntilChanged((before, now) => before === now && !this.hasFailed),
      tap(() => (this.hasFailed = false)),
      switchMap((document) => (document ? this.activationOf(document) : of(NO_QUAYLINE))),
      tap((activation) => this.storage.setActivatedQuayline(activation)),
    );
  }

  private activationOf(document: string): Observable<QuaylineActivation> {
    return defer(() => this.appInfo.installed()).pipe(
      switchMap((app) => this.quayline.isActiveQuayline(document, app?.version ?? OLDEST_VERSION)),
      triedAgain(),
      catchError((error: unknown) => {
        console.error('The card service has not answered', loggable(error));
        this.hasFailed = true;
        const testers = this.configuration.get('quaylineTestDocuments') ?? [];
        return of(testers.includes(document) ? ALL_OF_QUAYLINE : NO_QUAYLINE);
      }),
    );
  }
}

import { inject, Service } from '@angular/core';
import { merge, mergeMap, type Observable, Subject } from 'rxjs';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { UserDataPersService } from '../member/user-data-pers.service';
import { StorageService } from '../storage/storage.service';
import { ConsentService } from './consent.service';
import { SurveyId } from './survey';
import { type SurveyEvent, SurveyKit, type SurveyStatus } from './survey-kit';

/** How far a survey has come on this device. */
interface SurveyState {
  readonly surveyId: string;
  readonly lastStatus: SurveyStatus | null;
}

const storageKey = (surveyId: string) => `SURVEY-${surveyId}`;

/** Asks the traveller's opinion, until a survey has been completed or closed once. */
@Service()
export class SurveyService {
  private readonly kit = inject(SurveyKit);
  private readonly consent = inject(ConsentService);
  private readonly configuration = inject(AppConfigurationService);
  private readonly members = inject(UserDataPersService);
  private readonly storage = inject(StorageService);

  private readonly requests = new Subject<SurveyId>();
  private readonly shown = new Map<string, SurveyState>();
  private started: Promise<void> | undefined;

  /** Surveys are shown while somebody listens. */
  initialize(): Observable<unknown> {
    return merge(
      this.requests.pipe(mergeMap((survey) => this.present(survey))),
      this.members.memberLeft$.pipe(mergeMap(() => this.forget())),
    );
  }

  show(survey: SurveyId, onlyLogged = false): void {
    if (!onlyLogged || this.members.isLogged) this.requests.next(survey);
  }

  private async present(survey: SurveyId): Promise<void> {
    try {
      const settings = this.configuration.get('surveys');
      const surveyId = settings?.[survey];
      if (!settings?.workspaceKey || !surveyId || !this.consent.getUserConsentStatus()) return;

      const state = await this.stateOf(surveyId);
      if (state.lastStatus === 'survey_completed' || state.lastStatus === 'survey_closed') return;
      this.shown.set(surveyId, state);
      // Only now: the consent may have come after the start.
      await (this.started ??= this.start(settings.workspaceKey));
      await this.kit.show({ surveyId });
    } catch (error) {
      console.warn('Survey Service - show()', error);
    }
  }

  private async stateOf(surveyId: string): Promise<SurveyState> {
    const stored = await this.storage.getReadableObject<SurveyState>(storageKey(surveyId));
    return stored ?? { surveyId, lastStatus: null };
  }

  /** The next member is asked for an opinion of their own. */
  private async forget(): Promise<void> {
    const settings = this.configuration.get('surveys');
    const surveys = Object.values(SurveyId).flatMap((survey) => settings?.[survey] ?? []);
    await Promise.all(surveys.map((surveyId) => this.storage.removeItem(storageKey(surveyId))));
  }

  private async start(workspaceKey: string): Promise<void> {
    await this.kit.initialize({ workspaceKey });
    await this.kit.addListener('survey', (event) => this.remember(event));
  }

  private remember({ surveyId, status }: SurveyEvent): void {
    const state = this.shown.get(surveyId);
    if (!state) return;
    void this.storage.setObject(storageKey(surveyId), { ...state, lastStatus: status });
  }
}

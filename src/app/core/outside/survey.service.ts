/*
 * Takes requests for surveys and shows those that are configured, agreed to and not yet finished
 * on this device. `show` only puts a request on a subject, and the subscriber of `initialize`
 * makes `present` work it off. The kit is started with the first survey that passes the checks,
 * and its events are stored as the state that later requests are checked against.
 */
import { inject, Service } from '@angular/core';
import { mergeMap, type Observable, Subject } from 'rxjs';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { UserDataPersService } from '../member/user-data-pers.service';
import { StorageService } from '../storage/storage.service';
import { ConsentService } from './consent.service';
import type { SurveyId } from './survey';
import { type SurveyEvent, SurveyKit, type SurveyStatus } from './survey-kit';

/** How far a survey has come on this device. */
interface SurveyState {
  readonly surveyId: string;
  readonly lastStatus: SurveyStatus;
}

const storageKey = (surveyId: string) => `SURVEY-${surveyId}`;

/** Asks for an opinion, until a survey has been completed or closed once on this device, by whomever. */
@Service()
export class SurveyService {
  private readonly kit = inject(SurveyKit);
  private readonly consent = inject(ConsentService);
  private readonly configuration = inject(AppConfigurationService);
  private readonly members = inject(UserDataPersService);
  private readonly storage = inject(StorageService);

  /**
   * Keeps nothing: a request made while nobody listens is lost.
   */
  private readonly requests = new Subject<SurveyId>();
  /**
   * Holds the promise and not a flag, so that requests running side by side wait for the same
   * start.
   */
  private started: Promise<void> | undefined;

  /** Surveys are shown while somebody listens. */
  initialize(): Observable<unknown> {
    return this.requests.pipe(mergeMap((survey) => this.present(survey)));
  }

  show(survey: SurveyId, onlyLogged = false): void {
    // Whether somebody is logged in is decided at the call, not when the survey comes up.
    if (!onlyLogged || this.members.isLogged) this.requests.next(survey);
  }

  private async present(survey: SurveyId): Promise<void> {
    try {
      const settings = this.configuration.get('surveys');
      const surveyId = settings?.[survey];
      if (!settings?.workspaceKey || !surveyId || !this.consent.getUserConsentStatus()) return;

      const state = await this.storage.getReadableObject<SurveyState>(storageKey(surveyId));
      // No state yet, `survey_displayed` and `question_answered` all lead on to showing it.
      if (state?.lastStatus === 'survey_completed' || state?.lastStatus === 'survey_closed') return;
      // Only now: the consent may have come after the start.
      await (this.started ??= this.start(settings.workspaceKey));
      await this.kit.show({ surveyId });
    } catch (error) {
      // Caught for each survey, as an error that got out would end the stream and with it all
      // later requests.
      console.warn('Survey Service - show()', error);
    }
  }

  private async start(workspaceKey: string): Promise<void> {
    await this.kit.initialize({ workspaceKey });
    // Added before `start` resolves, and so before the first survey is shown: its events cannot be
    // missed.
    await this.kit.addListener('survey', (event) => this.remember(event));
  }

  private remember({ surveyId, status }: SurveyEvent): void {
    const state: SurveyState = { surveyId, lastStatus: status };
    // Each event replaces the state before it. The id in the event has to be the configured one,
    // as `present` looks the state up by that.
    void this.storage.setObject(storageKey(surveyId), state);
  }
}

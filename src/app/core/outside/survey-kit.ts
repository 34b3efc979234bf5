import { inject } from '@angular/core';
import { BrowserDevice } from '../device/browser-device';

/** What becomes of a survey, in the words of the survey service. */
export type SurveyStatus =
  'question_answered' | 'survey_displayed' | 'survey_completed' | 'survey_closed';

export interface SurveyEvent {
  readonly surveyId: string;
  readonly status: SurveyStatus;
}

/**
 * The survey service. On a phone this is the plugin `CorvennaSurveys` of the native project, which
 * passes the calls on to the kit of the service and tells of which survey an event is.
 */
export abstract class SurveyKit {
  abstract initialize(options: { readonly workspaceKey: string }): Promise<void>;
  /** At once, and whether or not the service would find it the right moment. */
  abstract show(options: { readonly surveyId: string }): Promise<void>;
  abstract addListener(
    name: 'survey',
    listener: (event: SurveyEvent) => void,
  ): Promise<{ remove(): Promise<void> }>;
}

export class BrowserSurveyKit extends SurveyKit {
  private readonly device = inject(BrowserDevice);

  override initialize = this.device.recorded('surveys.initialize');
  override show = this.device.recorded('surveys.show');
  override addListener = async () => ({ remove: async () => undefined });
}

/*
 * Checks which surveys `SurveyService` passes on to the kit, given what became of them before, who
 * is logged in and whether they agreed. A kit made of plain functions collects the ids shown and
 * hands its listener to the test, which then plays the events of the survey service through
 * `tell`. The states are kept in storage between the questions of one test.
 */
import { TestBed } from '@angular/core/testing';
import { startCore } from '../../../testing/core';
import { EMPTY } from 'rxjs';
import { createEmptyUserData } from '../member/user-data';
import { UserDataPersService } from '../member/user-data-pers.service';
import { ConsentService } from './consent.service';
import { SurveyId } from './survey';
import { type SurveyEvent, SurveyKit, type SurveyStatus } from './survey-kit';
import { SurveyService } from './survey.service';

const extras = '0000000000000001';
const club = '0000000000000002';

describe('a survey', () => {
  let surveys: SurveyService;
  let shown: string[];
  let agreed: boolean;
  // Set only when the service adds its listener, which happens with the first survey that is
  // really shown. A test must therefore `ask` successfully before it can `tell`.
  let tell: (event: SurveyEvent) => void;

  beforeEach(async () => {
    localStorage.clear();
    shown = [];
    agreed = true;
    const kit: SurveyKit = {
      initialize: async () => undefined,
      show: async ({ surveyId }) => void shown.push(surveyId),
      addListener: async (_name, listener) => {
        tell = listener;
        return { remove: async () => undefined };
      },
    };
    await startCore(
      { provide: SurveyKit, useValue: kit },
      {
        provide: ConsentService,
        useValue: { agreement$: EMPTY, getUserConsentStatus: () => agreed },
      },
    );
    surveys = TestBed.inject(SurveyService);
    surveys.initialize().subscribe();
  });

  const ask = async (survey: SurveyId, onlyLogged?: boolean) => {
    shown = [];
    surveys.show(survey, onlyLogged);
    // `show` returns before anything is decided. A timeout runs after the pending promises, so
    // storage and kit have had their turn by then.
    await new Promise((resolve) => setTimeout(resolve));
    return shown;
  };

  it.each<[SurveyStatus, string[]]>([
    ['survey_displayed', [extras]],
    ['question_answered', [extras]],
    ['survey_completed', []],
    ['survey_closed', []],
  ])('that was left at "%s" is then shown as %j', async (status, expected) => {
    expect(await ask(SurveyId.improveExperience)).toEqual([extras]);
    expect(await ask(SurveyId.club)).toEqual([club]);
    tell({ surveyId: extras, status });
    // Displayed or answered in part is not the end of a survey, so it may come again. Completed or
    // closed ends it, and the other survey is not affected.
    expect(await ask(SurveyId.improveExperience)).toEqual(expected);
    expect(await ask(SurveyId.club)).toEqual([club]);
  });

  it('that one member has closed stays closed for the next one, and names nobody on the device', async () => {
    const members = TestBed.inject(UserDataPersService);
    const member = (customerId: string) => {
      const { userData, ...login } = createEmptyUserData();
      // A document number is filled in so that the test can look for it in what is stored.
      return { ...login, customerId, userData: { ...userData, numDoc: '12345678Z' } };
    };
    members.setUserData(member('1'));
    await ask(SurveyId.club);
    tell({ surveyId: club, status: 'survey_closed' });
    expect(await ask(SurveyId.club)).toEqual([]);
    expect(localStorage.getItem(`SURVEY-${club}`)).not.toContain('12345678Z');

    members.setUserData(member('2'));
    // The state is stored by survey and not by member, so a change of member does not bring the
    // survey back.
    expect(await ask(SurveyId.club)).toEqual([]);
  });

  it('for members is not for guests, and none is for those who have not agreed', async () => {
    expect(await ask(SurveyId.club, true)).toEqual([]);
    // The customer id is what makes this otherwise empty member count as logged in.
    TestBed.inject(UserDataPersService).setUserData({ ...createEmptyUserData(), customerId: '1' });
    expect(await ask(SurveyId.club, true)).toEqual([club]);
    agreed = false;
    // The consent is looked at for every request, so taking it back works even though the kit has
    // already started.
    expect(await ask(SurveyId.club, true)).toEqual([]);
  });
});

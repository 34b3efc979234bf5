/** The surveys of the app. What the survey service calls them stands in the configuration. */
export const SurveyId = { improveExperience: 'improveExperience', club: 'club' } as const;
export type SurveyId = (typeof SurveyId)[keyof typeof SurveyId];

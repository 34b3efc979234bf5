import file from '../src/assets/configuration/configuration.json' with { type: 'json' };

/** What the app in development is told of its servers: paths, credentials and codes that must fit. */
export const configuration = file;

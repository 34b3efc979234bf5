import type { Environment } from './environment.type';

export const environment: Environment = {
  production: false,
  configFilePath: 'assets/configuration/configuration.json',
};

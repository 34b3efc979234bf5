import type { Environment } from './environment.type';

export const environment: Environment = {
  production: true,
  configFilePath: 'assets/configuration/configuration.prod.json',
};

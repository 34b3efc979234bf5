/*
 * Checks that the settings are loaded while the app starts, that an unusable file costs one
 * reported error but not the start, and that the files for development and production agree in
 * shape.
 */
import { TestBed } from '@angular/core/testing';
import configurationFile from '../../../assets/configuration/configuration.json';
import { startCore } from '../../../testing/core';
import type { AppConfiguration } from './app-configuration';
import { AppConfigurationService } from './app-configuration.service';

// Otherwise the last test would read its files through the stubbed `fetch`.
afterEach(() => vi.unstubAllGlobals());

it('is there when the first screen starts', async () => {
  await startCore();
  const configuration = TestBed.inject(AppConfigurationService);
  expect(configuration.didFinishLoad()).toBe(true);
  expect(configuration.get('apiDomain')).toMatch(/\/api\/$/);
});

// The last two are valid JSON, but hold no settings.
it.each(['<html></html>', '{}', 'null'])(
  'does not keep the app from starting as %s',
  async (file) => {
    vi.stubGlobal('fetch', async () => new Response(file));
    const { errors } = await startCore();
    const configuration = TestBed.inject(AppConfigurationService);
    expect(errors).toHaveLength(1);
    expect(configuration.didFinishLoad()).toBe(false);
    expect(() => configuration.get('apiDomain')).toThrow();
  },
);

it('names every setting, those too that the app can do without', () => {
  // Checked when the test is compiled.
  const file: Readonly<Record<keyof AppConfiguration, unknown>> = configurationFile;
  expect(file.analyticsScript).toBeDefined();
});

it('has the same settings for development and production', async () => {
  const settings = async (name: string) => {
    const file = await (await fetch(`/assets/configuration/${name}.json`)).text();
    // Leaves objects, lists and null alone and turns other values into the name of their type:
    // `{"a": 5}` becomes `{"a": "number"}`. So values may differ, but not keys or types.
    return JSON.parse(file, (_key, value) => (typeof value === 'object' ? value : typeof value));
  };
  expect(await settings('configuration.prod')).toEqual(await settings('configuration'));
});

/*
 * Checks that the settings functions hand each reader its own values and refuse an environment
 * they cannot build for. The environment is passed in as a plain object, so no case depends on the
 * variables of the machine it runs on.
 */
import { expect, test } from 'vitest';
import { packagingSettings, pageSettings, shellSettings } from './settings';

test('each secret reaches only the program that reads it', () => {
  const env = {
    TAVRO_GOOGLE_CLIENT_SECRET_PROD: 'google secret',
    TAVRO_ANALYTICS_API_KEY_PROD: 'analytics key',
    TAVRO_APPLE_ID_PASSWORD: 'apple password',
  };
  // Looks for the values and not the names, so a secret counts under whatever setting it turns up.
  const secretsIn = (settings: object) =>
    Object.values(settings).filter((value) => Object.values(env).includes(value));

  expect(secretsIn(shellSettings(env))).toEqual(['google secret']);
  expect(secretsIn(pageSettings(env))).toEqual(['analytics key']);
  expect(secretsIn(packagingSettings(env))).toEqual(['apple password']);
});

test('an empty variable counts as absent', () => {
  expect(pageSettings({ TAVRO_LOCAL_ORIGIN: '' }).localOrigin).toBe('http://127.0.0.1:4173');
});

test.each(['http://update.tavro.example', 'update.tavro.example'])(
  'a production build takes no updates from "%s"',
  (TAVRO_UPDATE_HOST) => {
    expect(() => shellSettings({ TAVRO_UPDATE_HOST })).toThrow(/TAVRO_UPDATE_HOST.*https/);
    const trial = shellSettings({ TAVRO_UPDATE_HOST, TAVRO_BUILD_MODE: 'development' });
    expect(trial.updateHost).toBe(TAVRO_UPDATE_HOST);
  },
);

// The message quotes the refused name too, but the match is case-sensitive, so '"staging"' can
// come only from the list of known names.
test.each(['Staging', 'production', 'stage'])('no program is built for "%s"', (name) => {
  const env = { TAVRO_DEPLOYMENT_ENV: name };
  expect(() => shellSettings(env)).toThrow('"staging"');
  expect(() => pageSettings(env)).toThrow('"staging"');
});

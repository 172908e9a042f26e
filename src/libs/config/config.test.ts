/*
 * Covers the life of a configuration: unreadable before its start, fixed by the first adapter, and
 * reducible to plain data. Each test makes its own instance, so the shared `config` stays
 * untouched and the order of tests does not matter.
 */
import { expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import { TavroBuildMode, TavroDeploymentEnvironment } from '@/libs/types/environment';
import { ViravAzeConfig } from './config';
import { createDesktopConfigAdapter } from './createDesktopConfigAdapter';

const createAdapter = (environment: TavroDeploymentEnvironment) =>
  createDesktopConfigAdapter({ buildMode: TavroBuildMode.Test, environment, locale: 'en-US' });

test('no value can be read before the start', () => {
  const config = new ViravAzeConfig();
  const message = 'The Config instance is not initialized, you need to call `initialize`';
  expect(() => config.locale).toThrow(message);
  // A derived flag fails in the same way, because it reads its value through the same guarded
  // getter.
  expect(() => config.isNativeTimerApp).toThrow(message);
  expect(() => config.serialize()).toThrow(message);
});

test('the first adapter stays, and its values can be read at once', () => {
  // Keeps the expected warning out of the output and records it for the count below.
  const warn = vi.spyOn(logger, 'warn').mockReturnValue();
  const config = new ViravAzeConfig();
  // Not awaited on purpose: the adapter must be in place once the call returns, before its promise
  // is handled.
  void config.initialize(createAdapter(TavroDeploymentEnvironment.Staging));
  void config.initialize(createAdapter(TavroDeploymentEnvironment.Local));

  expect(config.environment).toBe('staging');
  expect(config.isStagingOrProduction).toBe(true);
  // The adapter is built in test mode, which is neither of the two.
  expect(config.isDevBuildMode || config.isProductionBuildMode).toBe(false);
  expect(warn).toHaveBeenCalledExactlyOnceWith('The Config instance has already been initialized');
});

test('serialized values survive a trip through JSON', () => {
  const config = new ViravAzeConfig();
  const adapter = createAdapter(TavroDeploymentEnvironment.Prod);
  void config.initialize({ ...adapter, events: { noSession: new Event('noSession') } });

  const serialized = config.serialize();
  // A function left in the values would be lost on the way through JSON and make the two sides
  // differ.
  expect(serialized).toEqual(JSON.parse(JSON.stringify(serialized)));
  expect(serialized).not.toHaveProperty('events');
  expect(serialized.reports).toEqual({ domain: '' });
});

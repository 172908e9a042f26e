import { afterEach, expect, test, vi } from 'vitest';
import { TavroDeploymentEnvironment } from '@/libs/types/environment';
import { createFeatureFlagServiceClient } from './createFeatureFlagServiceClient';
import { getFeatureFlagContext } from './featureFlagContext';

const service = vi.hoisted(() => ({
  initialize: vi.fn(() => ({
    waitForInitialization: () => Promise.reject(new Error('unreachable')),
    identify: () => new Promise(() => {}),
    variation: () => undefined,
  })),
}));
vi.mock('launchdarkly-js-client-sdk', () => service);

const context = getFeatureFlagContext(TavroDeploymentEnvironment.Prod);

afterEach(() => vi.useRealTimers());

test('without a client-side id the service is never reached', async () => {
  const client = createFeatureFlagServiceClient('', context);
  await client.waitUntilReady();
  await client.identify(context);
  expect(client.variation('tag-groups')).toBeUndefined();
  expect(service.initialize).not.toHaveBeenCalled();
});

test('a client that fails to start leaves flags without a value', async () => {
  service.initialize.mockImplementationOnce(() => {
    throw new Error('no client');
  });
  const client = createFeatureFlagServiceClient('0123456789abcdef01234567', context);
  await client.waitUntilReady();
  client.on('change', vi.fn());
  expect(client.variation('tag-groups')).toBeUndefined();
  await expect(client.identify(context)).rejects.toThrow('no client');
});

test('a service that does not answer holds nobody up', async () => {
  const client = createFeatureFlagServiceClient('0123456789abcdef01234567', context);
  await client.waitUntilReady();

  vi.useFakeTimers();
  const outcome = expect(client.identify(context)).rejects.toThrow('did not answer in time');
  await vi.advanceTimersByTimeAsync(5000);
  await outcome;
});

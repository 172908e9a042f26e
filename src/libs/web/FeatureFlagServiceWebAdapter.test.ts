// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { TavroDeploymentEnvironment } from '@/libs/types/environment';
import { FeatureFlagServiceWebAdapter } from './FeatureFlagServiceWebAdapter';
import { setFeatureFlagsOverrides } from './featureFlagsOverrides';

/**
 * Fresh mocks for each test: waiting and identifying succeed at once, and `variation` gives
 * undefined.
 */
const createClient = () => ({
  waitUntilReady: vi.fn(async () => {}),
  variation: vi.fn(),
  identify: vi.fn(async () => {}),
  on: vi.fn(),
  off: vi.fn(),
});

test('the service is asked anonymously, then for the person', async () => {
  const client = createClient();
  const factory = vi.fn(() => client);
  const adapter = new FeatureFlagServiceWebAdapter(
    undefined,
    TavroDeploymentEnvironment.Staging,
    factory,
  );
  await adapter.identify({ cid: 12, admin_id: 34, name: 'Ada', account_type_id: 1 });

  // Without an identity, the key, name and account id are all this text.
  const nobody = { key: 'NONE', name: 'NONE', accountId: 'NONE' };
  // The key joins `cid` 12 and `admin_id` 34; the same two numbers also stand alone as company and
  // account id.
  const ada = { key: '12-34', name: 'Ada', accountId: 34, accountType: 1, companyId: 12 };
  // `objectContaining` leaves the context's other fields unchecked, whereas the next check
  // compares the whole context.
  expect(factory).toHaveBeenCalledWith('', expect.objectContaining(nobody));
  expect(client.identify).toHaveBeenCalledWith({ kind: 'user', environment: 'staging', ...ada });
});

test('stored overrides come back; unreadable ones count as none', async () => {
  const adapter = new FeatureFlagServiceWebAdapter(
    undefined,
    TavroDeploymentEnvironment.Local,
    createClient,
  );
  setFeatureFlagsOverrides({ 'tag-groups': true });
  // The adapter was built before the overrides were stored, so this passes only because
  // `initialize` reads them when it is called.
  expect(await adapter.initialize()).toEqual({ overrides: { 'tag-groups': true } });
  // In turn: text that isn't JSON, JSON that isn't an object, and a flag whose value is a text
  // instead of a boolean.
  for (const text of ['{broken', '"on"', '{"tag-groups":"on"}']) {
    localStorage.setItem('featureFlags', text);
    expect(await adapter.initialize()).toEqual({ overrides: undefined });
  }
});

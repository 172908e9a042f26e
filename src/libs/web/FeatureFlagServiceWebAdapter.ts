/*
 * Fits a feature flag service's client to the interface that the app uses. The constructor has the
 * given factory make the client, with an id for the environment and a context for the person, who
 * may be unknown. `initialize` has to finish before `isReady` turns true. Lookups and change
 * handlers go straight to the client.
 */
import type {
  FeatureFlagChangeHandler,
  FeatureFlagClientAdapter,
  FeatureFlagIdentity,
} from '@/libs/featureFlags/FeatureFlagClientAdapter';
import type { TavroDeploymentEnvironment } from '@/libs/types/environment';
import type {
  FeatureFlagServiceClient,
  FeatureFlagServiceClientFactory,
} from './createFeatureFlagServiceClient';
import { getFeatureFlagClientId } from './featureFlagClientId';
import { getFeatureFlagContext } from './featureFlagContext';
import { getFeatureFlagsOverrides } from './featureFlagsOverrides';

export class FeatureFlagServiceWebAdapter implements FeatureFlagClientAdapter {
  private readonly client: FeatureFlagServiceClient;
  private _isReady = false;

  constructor(
    identity: FeatureFlagIdentity | undefined,
    private readonly environment: TavroDeploymentEnvironment,
    createClient: FeatureFlagServiceClientFactory,
  ) {
    this.client = createClient(
      getFeatureFlagClientId(environment),
      getFeatureFlagContext(environment, identity),
    );
  }

  get isReady() {
    return this._isReady;
  }

  async initialize() {
    await this.client.waitUntilReady();
    const overrides = getFeatureFlagsOverrides();
    // Set last: when waiting for the client fails, the error goes to the caller and this line
    // isn't reached.
    this._isReady = true;
    // The overrides are handed to the caller and not kept here, so `getFlagVariant` answers
    // without them.
    return { overrides };
  }

  getFlagVariant(key: string) {
    return this.client.variation(key);
  }

  async identify(identity?: FeatureFlagIdentity) {
    // Keeps the client and its environment and replaces only the context; `isReady` doesn't change
    // meanwhile.
    await this.client.identify(getFeatureFlagContext(this.environment, identity));
  }

  addChangeHandler(handler: FeatureFlagChangeHandler) {
    this.client.on('change', handler);
  }

  removeChangeHandler(handler: FeatureFlagChangeHandler) {
    this.client.off('change', handler);
  }
}

/** Flag key to the value that holds whatever the service says. */
export type FeatureFlagOverrides = Partial<Record<string, boolean>>;

export type FeatureFlagIdentity = {
  cid: number;
  admin_id: number;
  name: string;
  account_type_id: number;
};

export type FeatureFlagChangeHandler = (...notice: unknown[]) => void;

export type FeatureFlagClientAdapter = {
  /** True once `initialize` has finished. */
  readonly isReady: boolean;
  /** Finishes when flag values can be read. */
  initialize(): Promise<{ overrides?: FeatureFlagOverrides }>;
  getFlagVariant(key: string): unknown;
  /** Without an identity, the service is asked anonymously. */
  identify(identity?: FeatureFlagIdentity): Promise<void>;
  addChangeHandler(handler: FeatureFlagChangeHandler): void;
  removeChangeHandler(handler: FeatureFlagChangeHandler): void;
};

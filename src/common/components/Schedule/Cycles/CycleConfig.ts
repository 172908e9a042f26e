export enum CycleVariant {
  /** No cycle at all. */
  Cooldown = 'cooldown',
  Current = 'current',
  Completed = 'completed',
  Upcoming = 'upcoming',
}

/** Which ends of a cycle lie outside the band. */
export enum CycleEdgeCase {
  StartsOutOfBounds = 'startsOutOfBounds',
  EndsOutOfBounds = 'endsOutOfBounds',
  StartsAndEndsOutOfBounds = 'startsAndEndsOutOfBounds',
}

export type CooldownConfig = { key: string; variant: CycleVariant.Cooldown; totalDays: number };

export type StandardCycleConfig = {
  key: number | string;
  name: string;
  variant: Exclude<CycleVariant, CycleVariant.Cooldown>;
  /** As far as they lie in the band. */
  totalDays: number;
  /** Those without a marker of an end. */
  spanDays: number;
  edgeCase?: CycleEdgeCase;
  daysFromStart: number;
  /** Empty days before the cycle; 0 or less when there are none. */
  daysFromEndOfPreviousCycle: number;
};

/** What the band draws from left to right. */
export type CycleConfig = CooldownConfig | StandardCycleConfig;

export const getIsCooldownCycle = (config: CycleConfig): config is CooldownConfig =>
  config.variant === CycleVariant.Cooldown;

export const getIsStandardCycle = (config: CycleConfig): config is StandardCycleConfig =>
  !getIsCooldownCycle(config);

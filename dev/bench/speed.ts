/** Numbered anew each time, so that nothing is asked twice. */
type Act = (round: number) => unknown;

/** One promise of speed, and how to measure it. */
export type Speed = {
  what: string;
  /** In milliseconds or in `unit`; or no longer than something else takes. */
  atMost: number | { what: string; act: Act };
  /** What `act` counts and returns. Without it, the time of its work is measured. */
  unit?: string;
  /** How often a run repeats what is too short to be measured once. */
  times?: number;
  act: Act;
};

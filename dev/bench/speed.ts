/** The round is another one each time, so that nothing is asked twice. */
type Act = (round: number) => unknown;

/** One promise of speed, and how to measure it. */
export type Speed = {
  what: string;
  /** In milliseconds, unless `act` counts something; or no longer than something else takes. */
  atMost: number | { what: string; act: Act };
  /** Whether `act` returns the figure itself; else its time is taken. */
  isFigure?: true;
  /** How often a run repeats what is too short to be measured once. */
  times?: number;
  act: Act;
};

export enum Direction {
  Up = 'Up',
  Down = 'Down',
}

const STEPS = { [Direction.Up]: -1, [Direction.Down]: 1 };

/** The option that an arrow key highlights; `currentIndex`, -1 for none, when all are disabled. */
export const calculateNextIndex = (
  options: readonly { disabled?: boolean }[],
  currentIndex: number,
  direction: Direction,
) => {
  const count = options.length;
  const step = STEPS[direction];
  const goRound = (index: number) => (index + count) % count;
  // From no highlight both directions begin at the first option; the list may have become shorter.
  const start = direction === Direction.Up ? Math.min(currentIndex, count) : currentIndex;
  let next = start < 0 ? 0 : goRound(start + step);
  for (let tried = 0; tried < count; tried += 1) {
    if (!options[next]?.disabled) return next;
    next = goRound(next + step);
  }
  return currentIndex;
};

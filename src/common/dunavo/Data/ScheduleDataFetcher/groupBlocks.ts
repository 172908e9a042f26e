/** Runs of neighbouring blocks, of blocks in ascending order. */
export const groupBlocks = (blocks: readonly number[], weeksPerFetch: number): number[][] => {
  const runs: number[][] = [];
  for (const block of blocks) {
    const run = runs.at(-1);
    if (run?.at(-1) === block - weeksPerFetch) run.push(block);
    else runs.push([block]);
  }
  return runs;
};

/**
 * Runs the function on every input, at most `concurrency` at a time, and gives the results in the
 * inputs' order. The first failure rejects at once; calls that are still to come are made anyway.
 */
export const promiseMap = async <Input, Output>(
  inputs: readonly Input[],
  run: (input: Input) => Promise<Output>,
  { concurrency = inputs.length }: { concurrency?: number } = {},
): Promise<Output[]> => {
  const results = new Array<Output>(inputs.length);
  // All runners take their next input from this one iterator.
  const remaining = inputs.entries();
  const runner = async () => {
    for (const [index, input] of remaining) results[index] = await run(input);
  };
  const runners = Math.min(Math.max(1, concurrency), inputs.length);
  await Promise.all(Array.from({ length: runners }, runner));
  return results;
};

export const delay = (ms: number): Promise<void> =>
  new Promise((resolve) => {
    setTimeout(resolve, ms);
  });

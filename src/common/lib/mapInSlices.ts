/** How many rows take no longer than a small part of a frame. */
const SLICE = 400;

/** Milliseconds; a page that is busy or out of sight has no time to spare. */
const LONGEST_WAIT = 100;

/** Resolves once the page has drawn, and has time left before it draws again. */
const waitForSpareTime = () =>
  new Promise<void>((resolve) => {
    if (typeof requestIdleCallback === 'undefined') setTimeout(resolve);
    else requestIdleCallback(() => resolve(), { timeout: LONGEST_WAIT });
  });

/** Maps thousands of rows while the user goes on scrolling; a few at once. */
export const mapInSlices = async <Input, Output>(
  rows: readonly Input[],
  map: (row: Input) => Output,
): Promise<Output[]> => {
  const results: Output[] = [];
  for (let start = 0; start < rows.length; start += SLICE) {
    if (start > 0) await waitForSpareTime();
    for (const row of rows.slice(start, start + SLICE)) results.push(map(row));
  }
  return results;
};

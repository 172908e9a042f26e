/** How many rows take no longer than a small part of a frame. */
const SLICE = 400;

/** Resolves once the page has had the chance to draw and to answer the user. */
const nextTask = () =>
  new Promise<void>((resolve) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => {
      port1.close();
      resolve();
    };
    port2.postMessage(null);
  });

/** Maps thousands of rows while the user goes on scrolling; a few at once. */
export const mapInSlices = async <Input, Output>(
  rows: readonly Input[],
  map: (row: Input) => Output,
): Promise<Output[]> => {
  const results: Output[] = [];
  for (let start = 0; start < rows.length; start += SLICE) {
    if (start > 0) await nextTask();
    for (const row of rows.slice(start, start + SLICE)) results.push(map(row));
  }
  return results;
};

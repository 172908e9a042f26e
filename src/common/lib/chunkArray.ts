/** Cuts the list into consecutive pieces; a size below 1 counts as 1. */
export const chunkArray = <Item>(list: readonly Item[], size: number): Item[][] => {
  const step = Math.max(1, size);
  const chunks: Item[][] = [];
  for (let start = 0; start < list.length; start += step) {
    chunks.push(list.slice(start, start + step));
  }
  return chunks;
};

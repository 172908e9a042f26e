type Fields = Readonly<Record<string, unknown>>;

/** The first field that one of the records lacks, or that holds another value there. */
export const findDifference = (prev: object, next: object): string | undefined =>
  Object.keys(prev).find((key) => !(key in next)) ??
  Object.keys(next).find((key) => (prev as Fields)[key] !== (next as Fields)[key]);

export const shallowDiffers = (prev: object, next: object): boolean =>
  findDifference(prev, next) !== undefined;

const files = import.meta.glob<string>('./backgrounds/*.png', { eager: true, import: 'default' });

/** Pictures of one week column, by day width, "x" and number of days; a square each. */
export const bgimage: Readonly<Record<string, string>> = Object.fromEntries(
  Object.entries(files).map(([path, address]) => [
    path.slice('./backgrounds/'.length, -'.png'.length),
    address,
  ]),
);

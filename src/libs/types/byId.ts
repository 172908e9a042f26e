/** Records that may not be loaded. */
export type ById<Item> = Readonly<Record<number, Item | undefined>>;

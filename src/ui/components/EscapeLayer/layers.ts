export type Layer = {
  order: number;
  isClosable: boolean;
  close: (event: KeyboardEvent) => void;
};

/** All that lie over the page, the topmost last. */
export const layers: Layer[] = [];

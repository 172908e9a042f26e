type Flags = Record<string, boolean | undefined>;

export type ClassNameOptions = {
  block: string;
  element?: string | null;
  namespace?: string | null;
  states?: Flags;
  modifiers?: Flags;
};

const getNames = (flags: Flags = {}) => Object.keys(flags).filter((name) => flags[name]);

/** The classes of an element in its states and looks, and of each look in each state. */
export function bemCx({ block, element, namespace, states, modifiers }: ClassNameOptions): string {
  const withStates = (name: string) => [
    name,
    ...getNames(states).map((state) => `${name}--is-${state}`),
  ];
  const base = (namespace ? `${namespace}-` : '') + block + (element ? `__${element}` : '');
  const looks = getNames(modifiers).flatMap((modifier) => withStates(`${base}--${modifier}`));
  return [...withStates(base), ...looks].join(' ');
}

type Flags = Record<string, boolean>;

type ClassNameOptions = {
  block: string;
  element?: string;
  namespace?: string;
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

/** Classes of the calendar: its look is all in the global style sheet. */
export const cx = (element?: string, states?: Flags, modifiers?: Flags) =>
  bemCx({ block: 'DateRangePicker', element, states, modifiers });

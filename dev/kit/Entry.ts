import type { ReactNode } from 'react';

/** What a file in `entries/` exports by default: one component, or a family of them. */
export type Entry = {
  title: string;
  /** The heading in the list under which the title stands. */
  group: string;
  /** What is drawn, by the words that stand before it; several elements stand in a row. */
  states: Record<string, ReactNode>;
  /** Draws each state also as it looks under the pointer, pressed and in keyboard focus. */
  isPressable?: boolean;
  /** The component has no dark colours: it stands on a light ground in the dark theme too. */
  isAlwaysLight?: boolean;
  /** Why texts or pictures may stick out of their boxes here; else the tests forbid it. */
  overflowsBecause?: string;
};

import type { ComponentType, ReactNode } from 'react';

/** The row shows the first that isn't empty of `name`, `label`, `element` and `title`. */
export interface ListRecord {
  name?: ReactNode;
  label?: ReactNode;
  element?: ReactNode;
  title?: ReactNode;
  icon?: ReactNode;
  /** Shown only: the owner listens to the keys. */
  shortcut?: string;
  hotkey?: string;
  selected?: boolean;
  /** The row is chosen when the list's value equals this or `mode`. */
  value?: unknown;
  mode?: unknown;
  /** Anything false but nothing at all makes the row inert. */
  clickable?: unknown;
  key?: string;
}

/** A component is drawn as it is, without properties. */
export type ListOption<Row extends ListRecord = ListRecord> = Row | ComponentType;

export const isComponent = (option: ListOption): option is ComponentType =>
  typeof option === 'function' || typeof (option as { render?: unknown }).render === 'function';

export const isEmpty = (content: ReactNode) =>
  content == null || content === '' || typeof content === 'boolean';

export const getLabel = ({ name, label, element, title }: ListRecord) =>
  [name, label, element, title].find((content) => !isEmpty(content));

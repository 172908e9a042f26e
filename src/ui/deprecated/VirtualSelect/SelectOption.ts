import type { ReactElement, ReactNode } from 'react';

/** One choice of the kit's selects; a menu's actions have no `value`. */
export type SelectOption = {
  value?: unknown;
  label?: ReactNode;
  /** Shown in the place of `label` while the option is chosen. */
  selectedLabel?: ReactNode;
  icon?: ReactElement;
  iconRight?: ReactElement;
  description?: ReactNode;
  isLoadingDescription?: boolean;
  disabled?: boolean;
  /** Shows a tick. */
  selected?: boolean;
  /** Either value shows a checkbox. */
  checked?: boolean;
  indent?: boolean;
  /** Read by the virtual select alone, as is `render`. */
  hideClearIcon?: boolean;
  /** Keeps an option whose label isn't text. */
  render?: unknown;
  /** Read by the dropdown select alone, as is all that follows. */
  onSelect?: () => void;
  hideDownIcon?: boolean;
  className?: string;
  appearance?: 'mirl' | 'danger';
  /** Of the icons. */
  color?: string;
  withDivider?: boolean;
};

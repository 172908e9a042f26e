/*
 * Carries the look and the read-only flag from a toggle group down to its buttons; the defaults
 * apply where no provider stands above.
 */
import { createContext } from 'react';

export type ToggleSettings = {
  appearance: 'pill' | 'stitched';
  color: 'default' | 'nav' | 'mirl';
  size: 'tiny' | 'small' | 'medium' | 'large';
  readOnly: boolean;
  hideIfReadOnlyAndNotChecked: boolean;
};

/** How a group wants its buttons. */
export const ToggleGroupContext = createContext<ToggleSettings>({
  appearance: 'pill',
  color: 'default',
  size: 'medium',
  readOnly: false,
  hideIfReadOnlyAndNotChecked: false,
});

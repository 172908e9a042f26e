import type { ReactElement } from 'react';
import type { TaskEditMode } from '@/libs/constants/tasks';

export { TaskEditMode } from '@/libs/constants/tasks';

/** A mode that the user may pick. */
export type ContextOption = {
  mode: TaskEditMode;
  /** The label. */
  element: string;
  /** One lower-case letter. */
  hotkey: string;
  icon: ReactElement;
  controlIcon: ReactElement;
};

/** Where the menu was asked for, in the window's pixels. */
export type ContextMenuPosition = {
  left: number;
  top: number;
  /** Opened from a control, and not at the pointer. */
  viaControls?: boolean;
};

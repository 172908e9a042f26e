import type { ComponentType, CSSProperties, ReactNode } from 'react';

export type SnackbarId = string | number;

export type SnackbarOptions = {
  /** A later show with the same id changes this snackbar; without one it gets an id of its own. */
  id?: SnackbarId;
  /** Stays until it is closed. */
  persist?: boolean;
  autoCloseMs?: number;
  /** A spinner ahead of the message. */
  loader?: boolean;
  /** "error", "warning", "success" and "info" select a colour. */
  className?: string;
  iconLeft?: ComponentType;
  /** Closes the snackbar; `showClose` takes its place. */
  iconRight?: ComponentType<{ color?: string }>;
  showClose?: boolean;
  /** An action after the message. */
  linkText?: ReactNode;
  /** The route that the action leads to. */
  linkTo?: string;
  linkAriaLabel?: string;
  onLinkClick?: () => void;
  closeOnLinkClick?: boolean;
  /** The window's edge from which snackbars are stacked. */
  placement?: 'bottom' | 'top';
  /** Pixels between that edge and the first snackbar. */
  space?: number;
  /** Stands over the computed position. */
  style?: CSSProperties;
  triggerClose?: boolean;
};

export type SnackbarEntry = SnackbarOptions & { id: SnackbarId; message: ReactNode };

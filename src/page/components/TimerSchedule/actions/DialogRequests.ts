import type { ReactNode } from 'react';

/** A question of the schedule; nobody waits for its answer. */
export type ConfirmRequest = {
  title: string;
  message: ReactNode;
  /** Only the confirming button is offered. */
  hideCancel?: boolean;
  confirmLabel?: string;
  onConfirm?: () => void;
  /** Also when the dialog is dismissed. */
  onCancel?: () => void;
};

export type ConfirmDeleteRequest = {
  title: string;
  message: ReactNode;
  onDelete: () => void;
};

export type Confirm = (request: ConfirmRequest) => void;
export type ConfirmDelete = (request: ConfirmDeleteRequest) => void;

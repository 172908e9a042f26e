import type { ReactNode } from 'react';

/** One refused field, or the whole refusal. */
export type ErrorEntry = { field?: string; message?: string };

const NAME_TOO_LONG =
  'Sorry, the task name is too long. Please reduce the length of the task name to 150 characters or less and try again.';

export const renderErrorMessage = ({ field, message }: ErrorEntry, index: number): ReactNode => {
  if (!message) return null;
  const isNameTooLong = field === 'name' && message.includes('150');
  return <p key={index}>{isNameTooLong ? NAME_TOO_LONG : message}</p>;
};

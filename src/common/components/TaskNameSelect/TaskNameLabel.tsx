/*
 * Draws the task field's label, with a lock if asked; the hidden form keeps its space but isn't
 * read out by screen readers.
 */
import { LockOutline } from '@/ui/deprecated/Icons/IconLockOutline';
import { hiddenRow, row } from './taskNameLabel.css';

type TaskNameLabelProps = {
  /** Keeps its place. */
  hidden?: boolean;
  locked?: boolean;
};

export const TaskNameLabel = ({ hidden = false, locked }: TaskNameLabelProps) => (
  <span className={hidden ? hiddenRow : row} aria-hidden={hidden}>
    Task
    {locked && <LockOutline size={16} />}
  </span>
);

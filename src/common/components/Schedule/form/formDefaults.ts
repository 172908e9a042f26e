/*
 * Holds the form's fixed values and error texts without any logic; the length of a notes excerpt
 * is passed on from the notes library, so the two can't drift apart.
 */
import { NOTES_EXCERPT_LENGTH } from '@/common/lib/notes';
import { RepeatState } from '@/libs/types/repeatState';

export const defaultTaskStatus = 2;
export const defaultTimeoffStatus = 2;
export const defaultRepeatState = RepeatState.None;
export const customStatusType = 3;
export const notesExcerptLength = NOTES_EXCERPT_LENGTH;

export const errorMessagesMap = {
  peopleNotDefined: 'Please select at least one person',
  peoplePlaceholder: '"Placeholder" persons cannot have timeoffs',
  projectNotDefined: 'Please select a project',
  taskNotDefined: 'Please select a task',
  dateIsLocked: 'The date is locked.',
  hoursInvalid: 'Invalid',
  statusNameNotDefined: 'Please enter a status',
};

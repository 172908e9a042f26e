import {
  CANCEL,
  ONLY_THIS,
  type RepeatAnswer,
  THIS_AND_FUTURE,
} from '@/common/components/Schedule/form/appendRepeatChanges';
import { noop } from '@/libs/utils/noop';
import type { ModalRequest } from './manageModal';

type Choice = { label: string; choose: () => void };

export type ScheduleQuestion = {
  title: string;
  message?: string;
  submit: Choice;
  /** Another way to go on. */
  other?: Choice;
  cancel: () => void;
};

type RepeatSettings = {
  changeType: string;
  callback: (answer: RepeatAnswer | typeof CANCEL) => void;
};
type DeletionSettings = { isTimeoff: boolean; callback: (answer: string) => void };
type ErrorSettings = {
  error: { message: string };
  props: { submitLabel: string; onSubmit: () => void };
};

const NOUNS = new Map([
  ['timeoff', 'time off'],
  ['status', 'status'],
]);

const READERS: Record<string, (settings: never) => ScheduleQuestion> = {
  updateRepeatingModal: ({ changeType, callback }: RepeatSettings) => ({
    title: `This ${NOUNS.get(changeType) ?? 'task'} repeats`,
    message: 'Do you want to change this one only, or all later ones too?',
    submit: { label: 'Only this one', choose: () => callback(ONLY_THIS) },
    other: { label: 'This and all later', choose: () => callback(THIS_AND_FUTURE) },
    cancel: () => callback(CANCEL),
  }),
  deleteMultiAssignModal: ({ isTimeoff, callback }: DeletionSettings) => ({
    title: 'Delete for everyone?',
    message: `Several people share this ${isTimeoff ? 'time off' : 'task'}.`,
    submit: { label: 'Only for this person', choose: () => callback('deleteThis') },
    other: { label: 'For everyone', choose: () => callback('deleteAll') },
    cancel: () => callback('cancel'),
  }),
  errorModal: ({ error, props }: ErrorSettings) => ({
    title: error.message,
    submit: { label: props.submitLabel, choose: props.onSubmit },
    cancel: noop,
  }),
};

/** Nothing for a request that is no question of the schedule. */
export const readScheduleQuestion = ({
  visible,
  modalType,
  modalSettings,
}: ModalRequest): ScheduleQuestion | undefined =>
  visible ? READERS[modalType]?.(modalSettings as never) : undefined;

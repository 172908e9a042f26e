/*
 * Shows the confirm dialog by both of its ways in. `ask` goes through the provider: a button calls
 * `show`, waits for the promise and prints the answer. Choice places the dialog itself, for
 * questions with a third answer, and leaves the opening and closing to Openable.
 */
import { type ComponentProps, useState } from 'react';
import { ConfirmDialog } from '@/page/components/ConfirmDialog';
import { ConfirmModalProvider, useConfirmModal } from '@/page/components/ConfirmModalProvider';
import { Button } from '@/ui/deprecated/Button/Button';
import type { Entry } from '../Entry';
import { Openable } from '../Openable';

/**
 * The arguments of `show` as a tuple, so that `ask` takes the same ones in the same order and
 * follows when they change.
 */
type Question = Parameters<ReturnType<typeof useConfirmModal>['show']>;

const Asker = ({ label, question }: { label: string; question: Question }) => {
  const { show } = useConfirmModal();
  // Undefined means not answered yet, which has to differ from a false.
  const [answer, setAnswer] = useState<boolean>();
  return (
    <>
      <Button
        appearance="secondary"
        onClick={async () => {
          // Clears the last answer first, or it would stand there while the new question is still
          // open.
          setAnswer(undefined);
          setAnswer(await show(...question));
        }}
      >
        {label}
      </Button>
      <output>{answer === undefined ? '' : String(answer)}</output>
    </>
  );
};

/**
 * Asker has to be inside the provider, because it takes `show` from there. Each question gets a
 * provider of its own.
 */
const ask = (label: string, ...question: Question) => (
  <ConfirmModalProvider>
    <Asker label={label} question={question} />
  </ConfirmModalProvider>
);

/**
 * The three callbacks are left out because Choice sets them itself; all of them just close, so the
 * entry doesn't tell which answer was given.
 */
type ChoiceProps = { label: string } & Omit<
  ComponentProps<typeof ConfirmDialog>,
  'onSubmit' | 'onOther' | 'onClose'
>;

const Choice = ({ label, ...question }: ChoiceProps) => (
  <Openable label={label}>
    {(close) => <ConfirmDialog {...question} onSubmit={close} onOther={close} onClose={close} />}
  </Openable>
);

/**
 * The arguments go by position, so a question without a title passes undefined in its place. The
 * long German labels are there to strain the width of the buttons.
 */
export default {
  title: 'Confirm dialog',
  group: 'Screens',
  isAlwaysLight: true,
  states: {
    'With a danger': ask(
      'Delete',
      'Delete time entry?',
      'This will remove the entry from your logged time.',
      'Delete',
      'danger',
    ),
    'Only to be read': ask(
      'Tell',
      'Timer stopped',
      'Your timer was stopped at midnight.',
      'Got it',
      'primary',
      true,
    ),
    'With three answers': [
      <Choice
        key="person"
        label="Delete for…"
        title="Delete for everyone?"
        message="Several people share this task."
        submitLabel="Only for this person"
        otherLabel="For everyone"
      />,
      <Choice
        key="long"
        label="Move for…"
        title="Diese Aufgabe wiederholt sich"
        message="Soll nur diese eine geändert werden, oder auch alle späteren?"
        submitLabel="Nur diese eine Aufgabe am Donnerstag ändern"
        otherLabel="Diese und alle späteren Aufgaben"
      />,
    ],
    'Without a title': ask('Ask', undefined, 'Shall it be?', 'Yes'),
  },
} satisfies Entry;

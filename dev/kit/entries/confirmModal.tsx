import { useState } from 'react';
import { ConfirmModalProvider, useConfirmModal } from '@/page/components/ConfirmModalProvider';
import { Button } from '@/ui/deprecated/Button/Button';
import type { Entry } from '../Entry';

type Question = Parameters<ReturnType<typeof useConfirmModal>['show']>;

const Asker = ({ label, question }: { label: string; question: Question }) => {
  const { show } = useConfirmModal();
  const [answer, setAnswer] = useState<boolean>();
  return (
    <>
      <Button
        appearance="secondary"
        onClick={async () => {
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

const ask = (label: string, ...question: Question) => (
  <ConfirmModalProvider>
    <Asker label={label} question={question} />
  </ConfirmModalProvider>
);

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
    'Without a title': ask('Ask', undefined, 'Shall it be?', 'Yes'),
  },
} satisfies Entry;

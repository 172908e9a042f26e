import { useEffect, useRef, useState } from 'react';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { ConfirmDialog } from '../components/ConfirmDialog';
import { showModalsWith } from './manageModal';
import { readScheduleQuestion, type ScheduleQuestion } from './readScheduleQuestion';

/**
 * Asks what an edit of the grid is meant for. To be drawn wherever the grid is; a question that goes
 * in any way but by one of its answers is cancelled.
 */
export const ScheduleQuestions = () => {
  const [question, setQuestion] = useState<ScheduleQuestion | null>(null);
  /** How the latest question ends, as long as nobody has been told. */
  const ending = useRef<() => void>(undefined);

  const settle = useCallbackRef(() => {
    const end = ending.current;
    ending.current = undefined;
    end?.();
  });

  useEffect(() => {
    const stopShowing = showModalsWith((request) => {
      const asked = readScheduleQuestion(request);
      if (!asked) return;
      settle();
      ending.current = asked.cancel;
      setQuestion(asked);
    });
    return () => {
      stopShowing();
      settle();
    };
  }, [settle]);

  // Whoever asked goes on once the dialog is gone, and may ask again.
  useEffect(() => {
    if (!question) settle();
  }, [question, settle]);

  if (!question) return null;
  const { title, message, submit, other } = question;
  const end = (how: () => void) => () => {
    ending.current = how;
    setQuestion(null);
  };
  return (
    <ConfirmDialog
      title={title}
      message={message}
      submitLabel={submit.label}
      otherLabel={other?.label}
      onSubmit={end(submit.choose)}
      onOther={other && end(other.choose)}
      onClose={end(question.cancel)}
    />
  );
};

import { createContext, type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { useProvidedContext } from '@/libs/hooks/useProvidedContext';
import type { ButtonAppearance } from '@/ui/deprecated/Button/styles';
import { useExernalNavigation } from '../hooks/useExernalNavigation';
import { untilNobodyIsBusy } from '../lib/untilNobodyIsBusy';
import { ConfirmDialog } from './ConfirmDialog';

/** Ends with true when the user submits, with false when the question goes in any other way. */
type Show = (
  title?: string,
  message?: ReactNode,
  submitLabel?: string,
  submitAppearance?: ButtonAppearance,
  hideCancel?: boolean,
  submitLink?: string,
  isSubmitLinkExternal?: boolean,
  /** Takes the question back. */
  signal?: AbortSignal,
  /** Of the second button, in place of "Cancel". */
  cancelLabel?: string,
) => Promise<boolean>;

type ConfirmModal = {
  isOpened: boolean;
  /** Asks at once; a question that was open comes back afterwards. */
  show: Show;
  /**
   * For what comes by itself: waits until no other question is open and nobody types or presses. A
   * choice is answered by its buttons alone.
   */
  showInTurn: Show;
};

const ConfirmModalContext = createContext<ConfirmModal | null>(null);

export const useConfirmModal = (): ConfirmModal => useProvidedContext(ConfirmModalContext);

type Question = {
  id: string;
  asked: Parameters<Show>;
  isInTurn: boolean;
  settle: (isSubmitted: boolean) => void;
};
type OpenQuestionProps = { question: Question; isShown: boolean; onEnd: () => void };

/** Stands until it is answered, also while another one is shown. */
const OpenQuestion = ({ question, isShown, onEnd }: OpenQuestionProps) => {
  const { asked, isInTurn } = question;
  const [title, message, submitLabel, submitAppearance, hideCancel, link, isExternal] = asked;
  const isSubmitted = useRef(false);
  const navigateExternally = useExernalNavigation();

  // Whoever asked goes on once the dialog is gone, and may ask again.
  useEffect(() => () => question.settle(isSubmitted.current), [question]);

  if (!isShown) return null;
  const submit = () => {
    isSubmitted.current = true;
    if (isExternal && link) navigateExternally(link);
    onEnd();
  };
  const looks = { title, message, submitLabel, submitAppearance, hideCancel };
  return (
    <ConfirmDialog
      {...looks}
      cancelLabel={asked[8]}
      isByButtons={isInTurn && !hideCancel}
      onSubmit={submit}
      onClose={onEnd}
    />
  );
};

type Props = {
  /** Whether what asks is; else its questions wait. */
  isInSight?: boolean;
  children?: ReactNode;
};

/** Shows the questions of what stands inside, one at a time; they go with it. */
export const ConfirmModalProvider = ({ isInSight = true, children }: Props) => {
  const [questions, setQuestions] = useState<Question[]>([]);
  const next = isInSight ? questions.at(-1) : undefined;
  /** Of those that come by themselves, the one that has found its moment. */
  const [due, setDue] = useState<Question>();
  const shown = next?.isInTurn && next !== due ? undefined : next;

  useEffect(() => {
    if (!next?.isInTurn) return;
    let isNext = true;
    void untilNobodyIsBusy().then(() => isNext && setDue(next));
    return () => {
      isNext = false;
      setDue(undefined);
    };
  }, [next]);

  const end = (question: Question) =>
    setQuestions((all) => all.filter((each) => each !== question));

  const [operations] = useState(() => {
    const askWith =
      (isInTurn: boolean): Show =>
      (...asked) =>
        new Promise((settle) => {
          const question = { id: crypto.randomUUID(), asked, isInTurn, settle };
          setQuestions((others) => (isInTurn ? [question, ...others] : [...others, question]));
          const takeBack = () => {
            end(question);
            // It may never have been drawn.
            settle(false);
          };
          const signal = asked[7];
          signal?.addEventListener('abort', takeBack);
          if (signal?.aborted) takeBack();
        });
    return { show: askWith(false), showInTurn: askWith(true) };
  });

  const isOpened = shown !== undefined;
  const confirmModal = useMemo(() => ({ isOpened, ...operations }), [isOpened, operations]);

  return (
    <ConfirmModalContext value={confirmModal}>
      {children}
      {questions.map((question) => (
        <OpenQuestion
          key={question.id}
          question={question}
          isShown={question === shown}
          onEnd={() => end(question)}
        />
      ))}
    </ConfirmModalContext>
  );
};

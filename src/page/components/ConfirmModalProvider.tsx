import { createContext, type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { useProvidedContext } from '@/libs/hooks/useProvidedContext';
import type { ButtonAppearance } from '@/ui/deprecated/Button/styles';
import { useExernalNavigation } from '../hooks/useExernalNavigation';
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
) => Promise<boolean>;

type ConfirmModal = {
  isOpened: boolean;
  /** Asks at once; a question that was open comes back afterwards. */
  show: Show;
  /** Waits until no other question is open: for what comes by itself, and may slide under a finger. */
  showInTurn: Show;
};

const ConfirmModalContext = createContext<ConfirmModal | null>(null);

export const useConfirmModal = (): ConfirmModal => useProvidedContext(ConfirmModalContext);

type Question = { id: string; asked: Parameters<Show>; settle: (isSubmitted: boolean) => void };
type OpenQuestionProps = { question: Question; isShown: boolean; onEnd: () => void };

/** Stands until it is answered, also while another one is shown. */
const OpenQuestion = ({ question, isShown, onEnd }: OpenQuestionProps) => {
  const [title, message, submitLabel, submitAppearance, hideCancel, link, isExternal] =
    question.asked;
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
  return <ConfirmDialog {...looks} onSubmit={submit} onClose={onEnd} />;
};

type Props = {
  /** Whether what asks is; else its questions wait. */
  isInSight?: boolean;
  children?: ReactNode;
};

/** Shows the questions of what stands inside, one at a time; they go with it. */
export const ConfirmModalProvider = ({ isInSight = true, children }: Props) => {
  /** The last one is shown. */
  const [questions, setQuestions] = useState<Question[]>([]);

  const end = (question: Question) =>
    setQuestions((all) => all.filter((each) => each !== question));

  const [operations] = useState(() => {
    const askWith =
      (add: (question: Question, others: Question[]) => Question[]): Show =>
      (...asked) =>
        new Promise((settle) => {
          const question = { id: crypto.randomUUID(), asked, settle };
          setQuestions((others) => add(question, others));
          asked[7]?.addEventListener('abort', () => end(question));
        });
    return {
      show: askWith((question, others) => [...others, question]),
      showInTurn: askWith((question, others) => [question, ...others]),
    };
  });

  const isOpened = questions.length > 0;
  const confirmModal = useMemo(() => ({ isOpened, ...operations }), [isOpened, operations]);

  return (
    <ConfirmModalContext value={confirmModal}>
      {children}
      {questions.map((question, index) => (
        <OpenQuestion
          key={question.id}
          question={question}
          isShown={isInSight && index === questions.length - 1}
          onEnd={() => end(question)}
        />
      ))}
    </ConfirmModalContext>
  );
};

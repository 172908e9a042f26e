import {
  type ComponentProps,
  createContext,
  type ReactNode,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { useProvidedContext } from '@/libs/hooks/useProvidedContext';
import { useExernalNavigation } from '../hooks/useExernalNavigation';
import { untilNobodyIsBusy } from '../lib/untilNobodyIsBusy';
import { ConfirmDialog } from './ConfirmDialog';

type DialogProps = ComponentProps<typeof ConfirmDialog>;

type Asked = Omit<DialogProps, 'onSubmit' | 'onClose'> & {
  submitLink?: string | undefined;
  isSubmitLinkExternal?: boolean | undefined;
};

/** Questions end with true when the user submits, with false when they go in any other way. */
type ConfirmModal = {
  isOpened: boolean;
  /** Asks at once; a question that was open comes back afterwards. */
  show: (
    title?: string,
    message?: ReactNode,
    submitLabel?: string,
    submitAppearance?: Asked['submitAppearance'],
    hideCancel?: boolean,
    submitLink?: string,
    isSubmitLinkExternal?: boolean,
  ) => Promise<boolean>;
  /**
   * For what comes by itself: waits until no other question is open and nobody types or presses.
   * `signal` takes it back.
   */
  showInTurn: (asked: Asked, signal?: AbortSignal) => Promise<boolean>;
};

const ConfirmModalContext = createContext<ConfirmModal | null>(null);

export const useConfirmModal = (): ConfirmModal => useProvidedContext(ConfirmModalContext);

type Question = {
  id: string;
  asked: Asked;
  isInTurn: boolean;
  settle: (isSubmitted: boolean) => void;
};
type OpenQuestionProps = { question: Question; isShown: boolean; onEnd: () => void };

/** Stands until it is answered, also while another one is shown. */
const OpenQuestion = ({ question, isShown, onEnd }: OpenQuestionProps) => {
  const { submitLink, isSubmitLinkExternal, ...dialog } = question.asked;
  const isSubmitted = useRef(false);
  const navigateExternally = useExernalNavigation();

  // Whoever asked goes on once the dialog is gone, and may ask again.
  useEffect(() => () => question.settle(isSubmitted.current), [question]);

  if (!isShown) return null;
  const submit = () => {
    isSubmitted.current = true;
    if (isSubmitLinkExternal && submitLink) navigateExternally(submitLink);
    onEnd();
  };
  return <ConfirmDialog {...dialog} onSubmit={submit} onClose={onEnd} />;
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
    const ask = (asked: Asked, isInTurn: boolean, signal?: AbortSignal) =>
      new Promise<boolean>((settle) => {
        const question = { id: crypto.randomUUID(), asked, isInTurn, settle };
        setQuestions((others) => (isInTurn ? [question, ...others] : [...others, question]));
        const takeBack = () => {
          end(question);
          // It may never have been drawn.
          settle(false);
        };
        signal?.addEventListener('abort', takeBack);
        if (signal?.aborted) takeBack();
      });
    const show: ConfirmModal['show'] = (title, message, submitLabel, submitAppearance, ...rest) => {
      const [hideCancel, submitLink, isSubmitLinkExternal] = rest;
      const looks = { title, message, submitLabel, submitAppearance, hideCancel };
      return ask({ ...looks, submitLink, isSubmitLinkExternal }, false);
    };
    const showInTurn: ConfirmModal['showInTurn'] = (asked, signal) => ask(asked, true, signal);
    return { show, showInTurn };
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

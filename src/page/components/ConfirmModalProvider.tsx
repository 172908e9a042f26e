import {
  createContext,
  type ReactNode,
  useCallback,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { useProvidedContext } from '@/libs/hooks/useProvidedContext';
import type { ButtonAppearance } from '@/ui/deprecated/Button/styles';
import { useExernalNavigation } from '../hooks/useExernalNavigation';
import { ConfirmDialog } from './ConfirmDialog';

type Question = {
  title?: string;
  message?: ReactNode;
  submitLabel?: string;
  submitAppearance?: ButtonAppearance;
  hideCancel?: boolean;
  submitLink?: string;
  isSubmitLinkExternal?: boolean;
  settle: (isSubmitted: boolean) => void;
};

type ConfirmModal = {
  isOpened: boolean;
  /** Ends with true when the user submits, with false when the dialog goes in any other way. */
  show: (
    title?: string,
    message?: ReactNode,
    submitLabel?: string,
    submitAppearance?: ButtonAppearance,
    hideCancel?: boolean,
    submitLink?: string,
    isSubmitLinkExternal?: boolean,
  ) => Promise<boolean>;
};

const ConfirmModalContext = createContext<ConfirmModal | null>(null);

export const useConfirmModal = (): ConfirmModal => useProvidedContext(ConfirmModalContext);

type Props = {
  /** Whether what asks is; else its question waits. */
  isInSight?: boolean;
  children?: ReactNode;
};

/** Owns the day's one confirm dialog; a new question waits until an open one is answered. */
export const ConfirmModalProvider = ({ isInSight = true, children }: Props) => {
  const [question, setQuestion] = useState<Question | null>(null);
  const lastAnswer = useRef<Promise<boolean>>(undefined);
  const submitted = useRef<Question>(undefined);
  const navigateExternally = useExernalNavigation();

  // Whoever asked goes on once the dialog is gone, and may ask again.
  useEffect(() => () => question?.settle(submitted.current === question), [question]);

  const show = useCallback<ConfirmModal['show']>(
    (
      title,
      message,
      submitLabel,
      submitAppearance,
      hideCancel,
      submitLink,
      isSubmitLinkExternal,
    ) => {
      const ask = () =>
        new Promise<boolean>((settle) => {
          setQuestion({
            title,
            message,
            submitLabel,
            submitAppearance,
            hideCancel,
            submitLink,
            isSubmitLinkExternal,
            settle,
          });
        });
      const answer = lastAnswer.current ? lastAnswer.current.then(ask) : ask();
      lastAnswer.current = answer;
      void answer.then(() => {
        if (lastAnswer.current === answer) lastAnswer.current = undefined;
      });
      return answer;
    },
    [],
  );

  const isOpened = !!question;
  const confirmModal = useMemo(() => ({ isOpened, show }), [isOpened, show]);

  const submit = () => {
    if (!question) return;
    submitted.current = question;
    if (question.isSubmitLinkExternal && question.submitLink) {
      navigateExternally(question.submitLink);
    }
    setQuestion(null);
  };

  return (
    <ConfirmModalContext value={confirmModal}>
      {children}
      {question && isInSight && (
        <ConfirmDialog {...question} onSubmit={submit} onClose={() => setQuestion(null)} />
      )}
    </ConfirmModalContext>
  );
};

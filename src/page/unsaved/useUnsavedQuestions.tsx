import { useEffect, useEffectEvent, useState } from 'react';
import { useConfirmModal } from '../components/ConfirmModalProvider';
import { persistLoad } from '../lib/persistLoad';
import { useTimerAppSelectorStrict } from '../store';
import { useTimerAppStoreStrict } from '../store/storeAccess';
import { getObstacle, lookForUnsaved } from './findUnsaved';
import { isSettled } from './isSettled';
import { saveUnsaved } from './saveWork';
import { UnsavedText } from './UnsavedText';
import {
  forgetUnsaved,
  isDeletion,
  isNotes,
  type UnsavedWork,
  useUnsavedWork,
} from './unsavedWork';

const getTitle = (unsaved: UnsavedWork) => {
  if (isNotes(unsaved)) return "Notes weren't saved";
  return isDeletion(unsaved) ? "Time entry wasn't deleted" : "Time entry wasn't saved";
};

/** What only a question can settle, one after the other: the one that stands isn't replaced. */
const useNextQuestion = () => {
  const accountId = useTimerAppSelectorStrict(({ currentUser }) => currentUser.account_id);
  const left = useUnsavedWork(accountId)
    .filter(({ isSaving, isTold }) => !isSaving && !isTold)
    .map(({ unsaved }) => unsaved);
  const [standing, setStanding] = useState<UnsavedWork>();
  const next = left.find((unsaved) => unsaved === standing) ?? left[0];
  if (next !== standing) setStanding(next);
  return next;
};

/**
 * Asks about all that couldn't be saved, also before the program was last quit, once the service can
 * be asked: by now it may have it.
 */
export const useUnsavedQuestions = () => {
  const { dispatch, getState } = useTimerAppStoreStrict();
  const { showInTurn } = useConfirmModal();
  const next = useNextQuestion();
  const isNextSettled = useTimerAppSelectorStrict((state) => next && isSettled(state, next));

  const ask = async (unsaved: UnsavedWork, signal: AbortSignal) => {
    const canSave = !isDeletion(unsaved) && !getObstacle(getState(), unsaved);
    const isSubmitted = await showInTurn(
      getTitle(unsaved),
      <UnsavedText unsaved={unsaved} />,
      canSave ? 'Save' : 'Ok',
      'primary',
      !canSave,
      undefined,
      undefined,
      signal,
      "Don't save",
    );
    return isSubmitted && canSave;
  };

  const settle = useEffectEvent(async (unsaved: UnsavedWork, signal: AbortSignal) => {
    await persistLoad(() => dispatch(lookForUnsaved(unsaved)), signal);
    if (signal.aborted) return;
    const isWanted = !isSettled(getState(), unsaved) && (await ask(unsaved, signal));
    // Else the question has gone with the day.
    if (signal.aborted) return;
    if (isWanted && !isDeletion(unsaved)) await dispatch(saveUnsaved(unsaved));
    else forgetUnsaved(unsaved);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: an open question goes once others have settled it.
  useEffect(() => {
    if (!next) return;
    const leaving = new AbortController();
    void settle(next, leaving.signal);
    return () => leaving.abort();
  }, [next, isNextSettled]);
};

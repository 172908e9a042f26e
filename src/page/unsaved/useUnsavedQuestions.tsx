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

/**
 * Asks about all that couldn't be saved, also before the program was last quit, one after the other, once
 * the service can be asked: by now it may have it.
 */
export const useUnsavedQuestions = () => {
  const { dispatch, getState } = useTimerAppStoreStrict();
  const { showInTurn } = useConfirmModal();
  const accountId = useTimerAppSelectorStrict(({ currentUser }) => currentUser.account_id);
  const untold = useUnsavedWork(accountId).filter(({ isTold }) => !isTold);
  const left = untold.filter(({ isSaving }) => !isSaving).map(({ unsaved }) => unsaved);

  /** What the user is asked about: no other question takes its place. */
  const [asked, setAsked] = useState<UnsavedWork>();
  const next = left.find((unsaved) => unsaved === asked) ?? left[0];
  // Also while an answer is waited for that may never come.
  const settled = useTimerAppSelectorStrict((state) =>
    untold.find(({ unsaved }) => isSettled(state, unsaved, unsaved === asked)),
  )?.unsaved;
  useEffect(() => {
    if (settled) forgetUnsaved(settled);
  }, [settled]);

  const ask = useEffectEvent(async (unsaved: UnsavedWork, signal: AbortSignal) => {
    await persistLoad(() => dispatch(lookForUnsaved(unsaved)), signal);
    if (signal.aborted) return;
    setAsked(unsaved);
    if (isSettled(getState(), unsaved, true)) return forgetUnsaved(unsaved);

    const canSave = !isDeletion(unsaved) && !getObstacle(getState(), unsaved);
    const question = {
      title: getTitle(unsaved),
      message: <UnsavedText unsaved={unsaved} />,
      submitLabel: canSave ? 'Save' : 'Ok',
      hideCancel: !canSave,
      cancelLabel: "Don't save",
      // What it shows may be the last copy.
      isByButtons: true,
    };
    const isSubmitted = await showInTurn(question, signal);
    // Else the question has gone with the day, or others have settled it.
    if (signal.aborted) return;
    if (isSubmitted && canSave) await dispatch(saveUnsaved(unsaved));
    else forgetUnsaved(unsaved);
  });

  useEffect(() => {
    if (!next) return;
    const leaving = new AbortController();
    void ask(next, leaving.signal);
    return () => leaving.abort();
  }, [next]);
};

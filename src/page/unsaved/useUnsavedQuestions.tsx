import { useEffect, useEffectEvent, useState } from 'react';
import { delay } from '@/common/lib/promise';
import { useSnackbar } from '@/ui/deprecated/Snackbar';
import { useConfirmModal } from '../components/ConfirmModalProvider';
import { CLEAR_OF_STOP } from '../hooks/usePressNotice';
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
  type UnsavedNotes,
  type UnsavedTime,
  type UnsavedWork,
  useUnsavedWork,
} from './unsavedWork';

const getTitle = (unsaved: UnsavedWork) => {
  if (isNotes(unsaved)) return "Notes weren't saved";
  return isDeletion(unsaved) ? "Time entry wasn't deleted" : "Time entry wasn't saved";
};

/** Milliseconds until somebody who has tried in vain to save is asked again. */
const LONG_PAUSE = 5 * 60_000;

/**
 * Asks about all that couldn't be saved, also before the program was last quit, one after the other, once
 * the service can be asked: by now it may have it.
 */
export const useUnsavedQuestions = () => {
  const { dispatch, getState } = useTimerAppStoreStrict();
  const { showInTurn } = useConfirmModal();
  const { showError } = useSnackbar();
  const accountId = useTimerAppSelectorStrict(({ currentUser }) => currentUser.account_id);
  const untold = useUnsavedWork(accountId).filter(({ isTold }) => !isTold);
  /** What the service was last asked about; no other question takes its place. */
  const [lookedFor, setLookedFor] = useState<UnsavedWork>();
  const [isPausing, setIsPausing] = useState(false);

  // Also while an answer is waited for that may never come.
  const settled = useTimerAppSelectorStrict((state) =>
    untold.find(({ unsaved }) => isSettled(state, unsaved, unsaved === lookedFor)),
  );
  useEffect(() => {
    if (settled) forgetUnsaved(settled.unsaved);
  }, [settled]);

  const left = untold.filter((each) => !each.isSaving && each !== settled);
  const standing = left.find(({ unsaved }) => unsaved === lookedFor) ?? left[0];
  const next = isPausing ? undefined : standing?.unsaved;

  const save = async (unsaved: UnsavedTime | UnsavedNotes) => {
    if (await dispatch(saveUnsaved(unsaved))) return;
    // The same question again would keep them from all else.
    showError(`${getTitle(unsaved)}. You’ll be asked again.`, CLEAR_OF_STOP);
    setIsPausing(true);
    await delay(LONG_PAUSE);
    setIsPausing(false);
  };

  const ask = useEffectEvent(async (unsaved: UnsavedWork, signal: AbortSignal) => {
    await persistLoad(() => dispatch(lookForUnsaved(unsaved)), signal);
    if (signal.aborted) return;
    setLookedFor(unsaved);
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
    if (isSubmitted && canSave) await save(unsaved);
    else forgetUnsaved(unsaved);
  });

  useEffect(() => {
    if (!next) return;
    const leaving = new AbortController();
    void ask(next, leaving.signal);
    return () => leaving.abort();
  }, [next]);
};

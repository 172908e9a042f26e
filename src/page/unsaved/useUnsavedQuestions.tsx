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
  findProhibition,
  findUnsavedTime,
  forgetUnsaved,
  isDeletion,
  isNotes,
  isTime,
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
  /** What somebody has just tried in vain to save, or has put off. */
  const [resting, setResting] = useState<readonly UnsavedWork[]>([]);
  const left = useUnsavedWork(accountId)
    .filter(({ isSaving, isTold, unsaved }) => !isSaving && !isTold && !resting.includes(unsaved))
    .map(({ unsaved }) => unsaved);
  /** What the service was last asked about. */
  const [lookedFor, setLookedFor] = useState<UnsavedWork>();
  // No other question takes its place, but it goes once others have settled it.
  const asked = left.find((unsaved) => unsaved === lookedFor);
  const next = asked ?? left[0];
  const isOver = useTimerAppSelectorStrict((state) => asked && isSettled(state, asked));
  useEffect(() => {
    if (asked && isOver) forgetUnsaved(asked);
  }, [asked, isOver]);

  const save = async (unsaved: UnsavedTime | UnsavedNotes) => {
    if (await dispatch(saveUnsaved(unsaved))) return;
    // Its entry may have been made anew.
    const kept = (isTime(unsaved) && findUnsavedTime(unsaved)) || unsaved;
    // Then the next question is another one.
    if (findProhibition(kept)) return;
    // The same question again would keep them from all else.
    showError(getTitle(unsaved), CLEAR_OF_STOP);
    setResting((others) => [...others, kept]);
    await delay(LONG_PAUSE);
    setResting((all) => all.filter((each) => each !== kept));
  };

  const ask = useEffectEvent(async (unsaved: UnsavedWork, signal: AbortSignal) => {
    await persistLoad(() => dispatch(lookForUnsaved(unsaved)), signal);
    if (signal.aborted) return;
    setLookedFor(unsaved);
    if (isSettled(getState(), unsaved)) return;

    const canSave = !isDeletion(unsaved) && !getObstacle(getState(), unsaved);
    // Saving can't succeed for now: who doesn't give it up is asked again at the next start.
    const prohibition = findProhibition(unsaved);
    const submitLabel = prohibition ? 'Later' : 'Save';
    const question = {
      title: getTitle(unsaved),
      message: <UnsavedText unsaved={unsaved} prohibition={prohibition} />,
      submitLabel: canSave ? submitLabel : 'Ok',
      hideCancel: !canSave,
      cancelLabel: "Don't save",
      // What it shows may be the last copy.
      isByButtons: true,
    };
    const isSubmitted = await showInTurn(question, signal);
    // Else the question has gone with the day, or others have settled it.
    if (signal.aborted) return;
    if (!isSubmitted || !canSave) forgetUnsaved(unsaved);
    else if (prohibition) setResting((others) => [...others, unsaved]);
    else await save(unsaved);
  });

  useEffect(() => {
    if (!next) return;
    const leaving = new AbortController();
    void ask(next, leaving.signal);
    return () => leaving.abort();
  }, [next]);
};

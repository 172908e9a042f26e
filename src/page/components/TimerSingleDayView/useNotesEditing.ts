import { useEffect, useMemo, useState } from 'react';
import { getLoggedTime } from '@/common/selectors/loggedTimes';
import { logEvent } from '@/libs/web/analytics/analytics';
import { APP_QUITTING } from '@/messenger/messages';
import { useMainListener } from '@/messenger/useMainListener';
import { useTimerAppSelectorStrict, useTimerAppStoreStrict } from '../../store';
import { isSettled } from '../../unsaved/isSettled';
import { saveNotes } from '../../unsaved/saveWork';
import {
  forgetUnsaved,
  isFor,
  isNotes,
  tellElsewhere,
  useUnsavedWork,
} from '../../unsaved/unsavedWork';
import { toWorkEntry } from '../../unsaved/workEntry';
import type { TimerItem } from './SingleDayItem';

type MaybeItem = TimerItem | null | undefined;

type Edited = {
  item: TimerItem;
  /** Until somebody writes, the newest notes show. */
  written?: { text: string; original: string };
};

type Sent = {
  id: string;
  text: string;
  /** As far as anybody knows. */
  isSaved: boolean;
  /** In focus as the text was sent; the next one brings the notes that the service has stored. */
  focused: MaybeItem;
};

/** The item with what is stored of it by now. */
const useNewest = (item: MaybeItem): MaybeItem => {
  const id = item?.entity.logged_time_id;
  const stored = useTimerAppSelectorStrict((state) => (id ? getLoggedTime(state, id) : undefined));
  return useMemo(() => (item && stored ? { ...item, entity: stored } : item), [item, stored]);
};

/**
 * The notes of the item in focus. While they are being written their item stays in the drawer, and
 * nothing but saving or cancelling replaces the text. What the service refused comes back as a draft
 * whenever its item is in the open drawer.
 */
export const useNotesEditing = (focused: MaybeItem) => {
  const { dispatch, getState } = useTimerAppStoreStrict();
  const [edited, setEdited] = useState<Edited | null>(null);
  const [sent, setSent] = useState<Sent>();

  const held = useNewest(edited?.item);
  const item = held ?? focused;
  const id = item?.entity.logged_time_id ?? '';
  const { account_id } = getState().currentUser;
  const waiting = useUnsavedWork(account_id).find(isFor(isNotes, id));
  const unsaved = waiting?.unsaved;
  const ofItem = sent?.id === id ? sent : undefined;
  const isSentShown = ofItem?.isSaved && ofItem.focused === focused;
  const saved = isSentShown ? ofItem.text : item?.entity.notes;
  const newest = unsaved?.notes ?? saved ?? '';
  const { text, original } = edited?.written ?? { text: newest, original: newest };
  const isEditing = edited !== null;
  useEffect(
    () => (unsaved && isEditing ? tellElsewhere(unsaved) : undefined),
    [unsaved, isEditing],
  );

  /** What is shown or edited is a draft. */
  const hasFailed = waiting?.isSaving === false;
  /** Only the answer was lost, or the notes came late. */
  const hasArrived = hasFailed && isEditing && isSettled(getState(), waiting.unsaved);
  useEffect(() => {
    if (unsaved && hasArrived) forgetUnsaved(unsaved);
  }, [unsaved, hasArrived]);

  const begin = () => {
    if (item && !edited) setEdited({ item });
  };

  const save = () => {
    if (!item || !edited) return;
    setEdited(null);
    setSent({ id, text, isSaved: true, focused });
    const wanted = { account_id, work: id, entry: toWorkEntry(item.entity), notes: text };
    dispatch(saveNotes(wanted, item.entity)).then((isSaved) => {
      if (!isSaved) setSent({ id, text, isSaved, focused });
    });
    logEvent('EDIT_NOTES', { notes: text });
  };

  /** Saves what was written, if anything was; what was refused before is left to its question. */
  const leave = () => {
    if (text !== original) return save();
    setEdited(null);
    if (hasFailed) setSent(undefined);
  };

  useMainListener(APP_QUITTING, () => {
    // What was refused is asked about at the next start: by now the service may have newer notes.
    if (text !== unsaved?.notes) leave();
  });

  /** What shows is never lost: to write is to edit, however somebody came to it. */
  const write = (changed: string) => {
    if (!item) return;
    const written = { text: changed, original };
    setEdited((now) => (changed === original ? now && { item } : { item, written }));
  };

  /** Takes one step back: to the text that was refused, if anything was written since, or behind it. */
  const cancel = () => {
    if (hasFailed && text !== waiting.unsaved.notes) return write(original);
    setEdited(null);
    if (hasFailed) forgetUnsaved(waiting.unsaved);
  };

  return {
    /** What the drawer shows. */
    item,
    text,
    /** The text, where the item doesn't have it yet. */
    unstored: text === (item?.entity.notes ?? '') ? undefined : { notes: text },
    /** Nobody has written anything, though they may be about to. */
    isUntouched: text === original,
    isEditing,
    hasFailed,
    /** Why the service takes no notes from this user, once it has refused them. */
    prohibition: waiting?.prohibition,
    /** The service has just refused the draft, and nobody has turned away from it. */
    isRefused: !edited && hasFailed && ofItem?.isSaved === false,
    begin,
    write,
    save,
    /** For whoever goes on to something else. */
    leave,
    cancel,
  };
};

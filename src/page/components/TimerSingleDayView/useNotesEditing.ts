import { useMemo, useState } from 'react';
import { logFailure } from '@/common/lib/logFailure';
import {
  getLoggedTime,
  getLoggedTimesRawMap,
  isLoggedTimeDeletePlaceholder,
} from '@/common/selectors/loggedTimes';
import { logEvent } from '@/libs/web/analytics/analytics';
import { APP_QUITTING } from '@/messenger/messages';
import { useMainListener } from '@/messenger/useMainListener';
import { useTimerAppSelectorStrict, useTimerAppStoreStrict } from '../../store';
import { createLoggedTime } from '../../store/actions';
import type { TimerItem } from './SingleDayItem';

type MaybeItem = TimerItem | null | undefined;

type Edited = {
  item: TimerItem;
  text: string;
  /** The text before anybody wrote. */
  original: string;
  hasFailed: boolean;
};

type Sent = {
  text: string;
  outcome: 'PENDING' | 'SAVED' | 'FAILED';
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
  const [sentById, setSentById] = useState<Readonly<Record<string, Sent>>>({});

  const held = useNewest(edited?.item);
  const item = held ?? focused;
  const id = item?.entity.logged_time_id ?? '';
  const sent = sentById[id];
  const isSentShown = sent && (sent.outcome !== 'SAVED' || sent.focused === focused);
  const text = edited?.text ?? (isSentShown ? sent.text : (item?.entity.notes ?? ''));

  const begin = ({ hasFailed = false } = {}) => {
    if (item && !edited) setEdited({ item, text, original: text, hasFailed });
  };

  const save = () => {
    if (!item || !edited) return;
    // It was deleted meanwhile, and its notes are nowhere but here.
    if (isLoggedTimeDeletePlaceholder(getLoggedTimesRawMap(getState())[id])) {
      return setEdited({ ...edited, hasFailed: true });
    }
    setEdited(null);

    const saving: Sent = { text, outcome: 'PENDING', focused };
    setSentById((all) => ({ ...all, [id]: saving }));
    const end = (outcome: Sent['outcome']) =>
      setSentById((all) => (all[id] === saving ? { ...all, [id]: { ...saving, outcome } } : all));
    const entry = getLoggedTime(getState(), id) ?? item.entity;
    dispatch(createLoggedTime({ ...entry, notes: text })).then(
      () => end('SAVED'),
      (error) => {
        logFailure(error);
        end('FAILED');
      },
    );
    logEvent('EDIT_NOTES', { notes: text });
  };

  /** Saves what was written, if anything was. */
  const leave = () => {
    if (edited && !edited.hasFailed && text === edited.original) setEdited(null);
    else save();
  };

  useMainListener(APP_QUITTING, leave);

  const cancel = () => {
    setEdited(null);
    if (edited?.hasFailed) setSentById(({ [id]: _refused, ...others }) => others);
  };

  return {
    /** What the drawer shows. */
    item,
    text,
    original: edited?.original ?? text,
    isEditing: edited !== null,
    hasFailed: edited?.hasFailed ?? false,
    /** The text is a draft that the service has refused, and nobody works on it. */
    isRefused: !edited && sent?.outcome === 'FAILED',
    begin,
    write: (written: string) => setEdited((now) => now && { ...now, text: written }),
    save,
    leave,
    cancel,
  };
};

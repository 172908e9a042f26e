import { type MouseEvent, type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { getTimersForLoggedTime } from '@/common/dunavo/util/timers';
import type { getDunavoReduxData } from '@/common/selectors/dunavo';
import { getTimersWithExternalMeta } from '@/common/selectors/timer';
import { useAppSelectorStrict } from '@/common/store';
import type { DateText } from '@/libs/types/dateText';
import Hotkeys from '@/ui/deprecated/Hotkeys/Hotkeys';
import Icons from '@/ui/deprecated/Icons';
import { useFocusReturn } from '@/ui/helpers/useFocusReturn';
import { useFocusHeir } from '../../hooks/useFocusHeir';
import { useProjectsMap } from '../../store/hooks';
import { getBackgroundAndColor } from '../TimerSchedule/Cell/MainCell/Item/getBackgroundAndColor';
import { isLockedItem } from '../TimerSchedule/Cell/MainCell/Item/isLockedItem';
import TimersList from '../TimersList';
import { FocusedTimerPreview } from './FocusedTimerPreview';
import { backdrop, body, header, hideButton, panel } from './focusedTimerDrawer.css';
import { NoTimerPreview } from './NoTimerPreview';
import { NotesField } from './NotesField';
import type { TimerItem } from './SingleDayItem';
import { useDrawerState } from './useDrawerState';
import { useNotesEditing } from './useNotesEditing';

type FocusedTimerDrawerProps = {
  focusedTimer?: TimerItem | null;
  reduxData: ReturnType<typeof getDunavoReduxData>;
  /** The shown day's list isn't empty. */
  activeDayHasTasks: boolean;
  isOnboardingCompleted: boolean;
  /** Behind the details, which name their own day if it is another one. */
  shownDay?: DateText;
  unFocus: () => void;
  /** Times are being typed. */
  isTyping: boolean;
  /** Told whether times are being typed, which belong to the item in focus. */
  hold: (isTyping: boolean) => void;
  /** Told whether the details are open. */
  setIsOpen?: (isOpen: boolean) => void;
  toToday: () => void;
  /** What the extended drawer covers, and so keeps from the keyboard. */
  coveredRef?: RefObject<HTMLElement | null>;
};

/** At the lower edge: a bar with the item in focus, which opens to all that is known of it. */
export const FocusedTimerDrawer = ({
  focusedTimer,
  reduxData,
  activeDayHasTasks,
  isOnboardingCompleted,
  shownDay,
  unFocus,
  isTyping,
  hold,
  setIsOpen,
  toToday,
  coveredRef,
}: FocusedTimerDrawerProps) => {
  const timers = useAppSelectorStrict(getTimersWithExternalMeta);
  const projects = useProjectsMap();
  const notes = useNotesEditing(focusedTimer);
  const { item, isEditing, isRefused } = notes;
  const { uiState, toggle } = useDrawerState({
    item,
    isProjectKnown: Boolean(item && projects[item.entity.project_id]),
    activeDayHasTasks,
    isOnboardingCompleted,
    isHeld: isEditing,
  });
  const isExtended = uiState === 'EXTENDED';

  const reopenNotes = useEffectEvent(notes.begin);
  // Those of another day are left to their question: a timer may have started from there on today.
  const isOfShownDay = !shownDay || item?.entity.date === shownDay;
  const shouldReopenNotes = isRefused && isExtended && isOfShownDay;
  useEffect(() => {
    if (shouldReopenNotes) reopenNotes();
  }, [shouldReopenNotes]);

  const panelRef = useRef<HTMLElement>(null);
  const hideRef = useRef<HTMLButtonElement>(null);
  // All below the head goes when another item comes into focus.
  const focusHandlers = useFocusHeir(() => (isExtended ? hideRef.current : undefined));
  useEffect(() => {
    if (!isExtended) return;
    setIsOpen?.(true);
    const covered = coveredRef?.current;
    if (covered) covered.inert = true;
    // Refused notes may have it already.
    if (!panelRef.current?.contains(document.activeElement)) {
      hideRef.current?.focus({ preventScroll: true });
    }
    return () => {
      if (covered) covered.inert = false;
      setIsOpen?.(false);
    };
  }, [isExtended, coveredRef, setIsOpen]);

  // The bar's own words go when it opens, and are drawn anew; without an item there are none.
  useFocusReturn(
    isExtended,
    () =>
      panelRef.current?.querySelector('[aria-expanded]') ??
      coveredRef?.current?.querySelector('button'),
  );

  // While notes are written the pointer meets the shade over the button, which saves them.
  const hide = isEditing ? notes.leave : toggle;

  /** A word that is still being composed is written once its field loses the focus. */
  const endWord = ({ button }: MouseEvent) => {
    const field = panelRef.current?.querySelector<HTMLElement>(':focus');
    if (!field || button > 0) return;
    field.blur();
    field.focus({ preventScroll: true });
  };

  const isLocked = Boolean(item && isLockedItem(item));
  const colors = item && getBackgroundAndColor(item, reduxData);

  return (
    <>
      {/* The row whose times are typed has an Escape of its own. */}
      {isExtended && <Hotkeys keyMap={{ Escape: isTyping ? undefined : hide }} />}
      {/* biome-ignore lint/a11y: for the pointer alone; the hide button does the same */}
      <div className={backdrop({ isExtended })} onClick={toggle} />
      {/* biome-ignore lint/a11y: the words in it are a button, whose clicks arrive here */}
      <section
        ref={panelRef}
        aria-label="Task details"
        className={panel({ uiState, hasItem: Boolean(item) })}
        inert={uiState === 'HIDDEN'}
        onClick={isExtended ? undefined : toggle}
        {...focusHandlers}
      >
        {/* biome-ignore lint/a11y: hears the press on the button in it */}
        <div
          className={header({ isExtended })}
          // The notes end with the click: before it, their item might go, and take the button along.
          onMouseDown={(event) => isEditing && event.preventDefault()}
          onMouseUp={isEditing ? endWord : undefined}
        >
          {item ? (
            <FocusedTimerPreview
              timer={item}
              isExtended={isExtended}
              shownDay={shownDay}
              unstored={notes.unstored}
              toToday={toToday}
              reduxData={reduxData}
            />
          ) : (
            <NoTimerPreview />
          )}
        </div>
        <button
          ref={hideRef}
          type="button"
          aria-label="Hide details"
          className={hideButton({ isExtended })}
          inert={!isExtended}
          onClick={hide}
        >
          <Icons.HideVertical />
        </button>
        {isExtended && item && (
          <div className={body({ isLocked: isLocked && !isEditing })}>
            <NotesField
              item={item}
              notes={notes}
              colors={getBackgroundAndColor(item, reduxData, true)}
              readOnly={!isEditing && (isLocked || Boolean(item.entity.isTaskReference))}
            />
            <TimersList
              timers={getTimersForLoggedTime(item.entity, timers)}
              isLocked={isLocked}
              onRemoveLatest={unFocus}
              onTyping={hold}
              loggedTime={item.entity}
              backgroundColor={colors?.background ?? '#000'}
              color={colors?.color ?? '#fff'}
            />
          </div>
        )}
      </section>
    </>
  );
};

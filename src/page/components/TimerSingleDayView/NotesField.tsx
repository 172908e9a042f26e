import {
  type FocusEvent,
  type KeyboardEvent,
  type MouseEvent,
  useEffect,
  useEffectEvent,
  useRef,
} from 'react';
import { offerFocus } from '@/common/lib/dom/offerFocus';
import Icons from '@/ui/deprecated/Icons';
import RichText from '@/ui/deprecated/Kestova/RichText';
import { useFocusHeir } from '../../hooks/useFocusHeir';
import { colors as inks } from '../../theme';
import type { CardColors } from '../TimerSchedule/Cell/MainCell/Item/getBackgroundAndColor';
import { keepCaretAbove } from './keepCaretAbove';
import { NotesBox } from './NotesBox';
import {
  behindButtons,
  below,
  button,
  failure,
  field,
  overBox,
  shade,
  space,
} from './notesField.css';
import type { TimerItem } from './SingleDayItem';
import type { useNotesEditing } from './useNotesEditing';
import { useWholeNotes } from './useWholeNotes';

type NotesFieldProps = {
  item: TimerItem;
  notes: ReturnType<typeof useNotesEditing>;
  /** Locked entries and tasks that aren't logged yet keep their notes. */
  readOnly: boolean;
  colors: CardColors;
};

const MAX_LENGTH = 1500;

export const NotesField = ({ item, notes, readOnly, colors }: NotesFieldProps) => {
  const { isUntouched, isEditing, hasFailed, prohibition } = notes;
  const { begin, write, save, leave, cancel } = notes;
  const text = useWholeNotes(item, notes.text);
  // Longer ones, written elsewhere, can be shortened: the field would else cut them by itself.
  const maxLength = Math.max(MAX_LENGTH, text.length);

  const element = useRef<HTMLDivElement>(null);
  const answers = useRef<HTMLDivElement>(null);

  // The buttons go once they are pressed, and with the focus in the field writing would begin anew.
  const findNext = () => element.current?.nextElementSibling?.querySelector('button');
  const { onFocus, onBlur } = useFocusHeir(findNext);

  const takeBackFocus = useEffectEvent(() => {
    const editor = element.current?.querySelector<HTMLElement>('[role="textbox"]');
    offerFocus(editor, (focused) => focused === findNext());
  });
  const isReopened = isEditing && hasFailed;
  useEffect(() => {
    if (isReopened) takeBackFocus();
  }, [isReopened]);

  const handleBlur = (event: FocusEvent) => {
    onBlur();
    const { currentTarget, relatedTarget } = event;
    // Without a next one, the shade was pressed or the window left.
    if (isEditing && relatedTarget && !currentTarget.contains(relatedTarget)) leave();
  };

  const handleKeyDown = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || !isEditing || event.nativeEvent.isComposing) return;
    // The next press is for the drawer.
    event.stopPropagation();
    const next = findNext();
    if (next) next.focus();
    else leave();
  };

  const handleMouseDown = (event: MouseEvent) => {
    // Who only follows a link doesn't begin to write.
    const { target } = event;
    if (!isEditing && target instanceof Element && target.closest('a')) event.preventDefault();
  };

  return (
    // biome-ignore lint/a11y: hears what the editor and the buttons in it do
    <div
      ref={element}
      className={field}
      // Nobody can write into the gap.
      hidden={readOnly && !text}
      onFocus={onFocus}
      onBlur={handleBlur}
      onKeyDown={handleKeyDown}
      onMouseDown={handleMouseDown}
      onSelect={() => isEditing && keepCaretAbove(answers.current)}
    >
      {/* biome-ignore lint/a11y: for the pointer alone; the button does the same */}
      <div className={shade({ isShown: isEditing })} onClick={leave} />
      <NotesBox $isEditing={isEditing}>
        {/* What can be undone in an editor belongs to one entry. */}
        <RichText
          key={item.entity.logged_time_id}
          label="Task notes"
          value={text}
          isUntouched={isUntouched}
          maxLength={maxLength}
          mentionsEnabled={false}
          readOnly={readOnly}
          background={isEditing ? '#fff' : colors.background}
          textColor={colors.color}
          onFocus={() => begin()}
          onChange={(change) => write(change.text)}
        />
        {isEditing && (
          <div className={overBox}>
            <div className={behindButtons} />
          </div>
        )}
      </NotesBox>
      <div ref={answers} className={below}>
        {hasFailed && (
          <div className={failure} role="alert">
            Your notes weren’t saved{prohibition && `. ${prohibition}`}
          </div>
        )}
        <span className={space} />
        {isEditing && (
          <>
            <button type="button" className={button} aria-label="Save notes" onClick={save}>
              <Icons.Check />
            </button>
            <button
              type="button"
              className={button}
              aria-label="Cancel"
              // The rest of a double click would take back what was refused, too.
              onClick={(event) => event.detail > 1 || cancel()}
            >
              <Icons.Close size={12} color={inks.dark} />
            </button>
          </>
        )}
      </div>
    </div>
  );
};

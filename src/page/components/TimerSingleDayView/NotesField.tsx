import { useRef } from 'react';
import Icons from '@/ui/deprecated/Icons';
import RichText from '@/ui/deprecated/Kestova/RichText';
import { useFocusHeir } from '../../hooks/useFocusHeir';
import { colors as inks } from '../../theme';
import type { CardColors } from '../TimerSchedule/Cell/MainCell/Item/getBackgroundAndColor';
import { NotesBox } from './NotesBox';
import { below, button, failure, field, shade, space } from './notesField.css';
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
  const { isEditing, hasFailed, begin, write, save, cancel } = notes;
  const text = useWholeNotes(item, notes.text);

  // The buttons go once they are pressed, and with the focus in the field writing would begin anew.
  const element = useRef<HTMLDivElement>(null);
  const focusHandlers = useFocusHeir(() =>
    element.current?.nextElementSibling?.querySelector('button'),
  );

  // The field would cut them, and a save would store what is left.
  const isTooLong = !isEditing && text.length > MAX_LENGTH;

  return (
    <div ref={element} className={field} {...focusHandlers}>
      {/* biome-ignore lint/a11y: for the pointer alone; the button does the same */}
      <div className={shade({ isShown: isEditing })} onClick={save} />
      <NotesBox $isEditing={isEditing}>
        {/* An editor keeps its limit, and what can be undone in it belongs to one entry. */}
        <RichText
          key={`${item.entity.logged_time_id} ${isTooLong}`}
          label="Task notes"
          value={text}
          maxLength={isTooLong ? text.length : MAX_LENGTH}
          mentionsEnabled={false}
          readOnly={readOnly || isTooLong}
          background={isEditing ? '#fff' : colors.background}
          textColor={colors.color}
          onFocus={() => begin()}
          onChange={(change) => write(change.text)}
        />
      </NotesBox>
      <div className={below}>
        {hasFailed && (
          <div className={failure} role="alert">
            Your notes weren’t saved
          </div>
        )}
        <span className={space} />
        {isEditing && (
          <>
            <button type="button" className={button} aria-label="Save notes" onClick={save}>
              <Icons.Check />
            </button>
            <button type="button" className={button} aria-label="Cancel" onClick={cancel}>
              <Icons.Close size={12} color={inks.dark} />
            </button>
          </>
        )}
      </div>
    </div>
  );
};

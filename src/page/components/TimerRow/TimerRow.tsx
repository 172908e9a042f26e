import { animated, type SpringValue } from '@react-spring/web';
import type { CSSProperties, MouseEvent } from 'react';
import Spinner from '@/ui/deprecated/Icons/icon-spinner';
import IconCheck from '@/ui/deprecated/Kestova/Icons/Icon/IconCheck';
import IconCloseLarge from '@/ui/deprecated/Kestova/Icons/Icon/IconCloseLarge';
import IconPen from '@/ui/deprecated/Kestova/Icons/Icon/IconPen';
import { IconTrash } from '@/ui/deprecated/Kestova/Icons/Icon/IconTrash';
import { getTimesText } from './getTimesText';
import { TimerInput } from './TimerInput';
import { MASK_TIME_AM_PM, MASK_TIME_DURATION } from './timeMasks';
import * as styles from './timerRow.css';
import { type RowEditing, useRowEditing } from './useRowEditing';

/** A button that was pressed with a key. */
const isKeyPress = (event: MouseEvent) => event.detail === 0;

interface TimerRowProps extends RowEditing {
  backgroundColor: string;
  color: string;
  /** Another row is being edited. */
  disabled?: boolean;
  /** Its times are on their way to the service, though nobody edits it. */
  isSaving?: boolean;
  onDelete: (timerId: string) => void;
  style?: Omit<CSSProperties, 'height'> & { height?: number | SpringValue<number> };
}

export const TimerRow = ({
  backgroundColor,
  color,
  disabled = false,
  isSaving = false,
  onDelete,
  style,
  ...editing
}: TimerRowProps) => {
  const { timer, isLocked } = editing;
  const times = getTimesText(timer);
  const {
    row,
    editButton,
    fields,
    errorId,
    error,
    isEditing,
    isSubmitting,
    startEditing,
    enter,
    discardChanges,
    submit,
  } = useRowEditing(editing);

  return (
    <animated.div
      ref={row}
      className={styles.row({ isEditing, isWaiting: disabled, isSubmitting })}
      style={{ ...style, ...(!isEditing && { backgroundColor, color }) }}
      onFocus={enter}
    >
      {isEditing && <div className={styles.panel} />}
      <TimerInput
        {...fields.logged}
        aria-label="Duration"
        className={styles.duration}
        mask={MASK_TIME_DURATION}
        size={5}
      />
      <TimerInput {...fields.start} aria-label="Start" mask={MASK_TIME_AM_PM} size={7} />
      <span className={styles.dash}>-</span>
      <TimerInput {...fields.end} aria-label="End" mask={MASK_TIME_AM_PM} size={7} />

      {isSaving && (
        <span role="status" aria-label="Saving" className={styles.saving}>
          <Spinner className={styles.spinner} size={16} color="currentColor" />
        </span>
      )}

      {!isEditing && !isLocked && (
        <div className={styles.tools}>
          <button
            ref={editButton}
            type="button"
            className={styles.tool}
            aria-label="Edit"
            aria-description={times}
            disabled={disabled}
            onClick={(event) => {
              event.currentTarget.blur();
              startEditing();
            }}
          >
            <IconPen size={20} />
          </button>
          <button
            type="button"
            className={styles.tool}
            aria-label="Delete"
            aria-description={times}
            disabled={disabled}
            onClick={(event) => {
              // The question gives it back to the keyboard.
              if (!isKeyPress(event)) event.currentTarget.blur();
              onDelete(timer._id);
            }}
          >
            <IconTrash size={20} />
          </button>
        </div>
      )}

      {isEditing && (
        <>
          {error && (
            <div id={errorId} role="alert" className={styles.errorText}>
              {error.message}
            </div>
          )}
          <div className={styles.answers}>
            <button
              type="button"
              className={`${styles.answer} ${styles.confirm}`}
              aria-label="Save"
              onClick={(event) => {
                event.currentTarget.blur();
                submit(isKeyPress(event));
              }}
            >
              {isSubmitting ? (
                <Spinner className={styles.spinner} size={16} color="currentColor" />
              ) : (
                <IconCheck size={20} />
              )}
            </button>
            <button
              type="button"
              className={styles.answer}
              aria-label="Cancel"
              // The rest of a double click would take back what was refused, too.
              onClick={(event) => event.detail > 1 || discardChanges(isKeyPress(event))}
            >
              <IconCloseLarge size={20} />
            </button>
          </div>
        </>
      )}
    </animated.div>
  );
};

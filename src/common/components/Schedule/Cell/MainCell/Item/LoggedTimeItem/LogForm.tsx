import { type CSSProperties, type FormEvent, useEffect, useRef, useState } from 'react';
import type { CellItemOf } from '@/common/dunavo/types/cell';
import { displayHoursFormatIsTime } from '@/libs/hours/hoursDisplayFormat';
import type { ScheduleActions } from '../../../../types/ScheduleActions';
import type { BoxUser } from '../box/BoxItem';
import { ClockField, DecimalField } from './HoursField';
import { baseLogWrapper, button } from './logForm.css';

type LogFormProps = {
  item: CellItemOf<'loggedTime'>;
  isEditable: boolean;
  actions: Pick<ScheduleActions, 'logTime'>;
  user: Pick<BoxUser, 'prefs'>;
  /** Of the box. */
  background: CSSProperties['background'];
};

/** Just too low for a form with room above and below it. */
const TIGHT_HOURS = 0.75;
const SMALL_HOURS = 0.5;

/** Logs an offered task without opening a dialog. */
export const LogForm = ({ item, isEditable, actions, user, background }: LogFormProps) => {
  const hours = item.entity.hours ?? 0;
  const isTime = displayHoursFormatIsTime(user.prefs);
  const [hoursInput, setHoursInput] = useState(hours);
  const isSubmitted = useRef(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the field starts anew with the format
  useEffect(() => setHoursInput(hours), [hours, isTime]);

  const submit = async (event: FormEvent) => {
    event.preventDefault();
    if (isSubmitted.current) return;
    isSubmitted.current = true;
    try {
      await actions.logTime(item, hoursInput);
    } catch {
      // Whoever saves has told the user, who may try again.
      isSubmitted.current = false;
    }
  };

  const Field = isTime ? ClockField : DecimalField;
  return (
    <form
      className={baseLogWrapper({
        height: hours === TIGHT_HOURS ? 'full' : 'default',
        bottom: hours <= SMALL_HOURS ? 'small' : 'medium',
      })}
      style={{ background }}
      onSubmit={submit}
    >
      <Field key={hours} hours={hours} disabled={!isEditable} onChange={setHoursInput} />
      {isEditable && (
        <button type="submit" className={button}>
          Log
        </button>
      )}
    </form>
  );
};

import type { ReactNode } from 'react';
import { toFriendlyTime } from '@/common/lib/time/friendlyTime';
import type { CompanyClock } from '@/common/lib/time/timeFormatPreference';

type StartingEntity = { start_time?: string | null };

/** Writes the time before the first of `elements`, or as the only one. */
export const addStartTimeElement = (
  { start_time }: StartingEntity,
  elements: ReactNode[],
  companyPrefs?: CompanyClock,
): void => {
  if (!start_time) return;
  const time = toFriendlyTime(start_time, companyPrefs);
  const [first] = elements;
  if (elements.length === 0) elements.push(time);
  else if (typeof first === 'string') elements[0] = `${time} - ${first}`;
  else {
    elements[0] = (
      <>
        {time} - {first}
      </>
    );
  }
};

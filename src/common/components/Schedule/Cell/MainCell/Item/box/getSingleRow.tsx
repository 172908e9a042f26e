import type { ReactElement } from 'react';
import type { TimeFormat } from '@/libs/constants/time';
import DunavoNotes from '@/ui/deprecated/Icons/icon-dunavo-notes';
import { singleRowIcons, singleRowRightSide } from '../entityItem.css';
import type { BoxItem } from './BoxItem';
import { getHourElements } from './getHourElements';
import { getIconSize } from './getIconElements';

/** Hours and icons of a task or time off that is too low for rows of text. */
export const getSingleRow = (
  item: BoxItem,
  fullDay: boolean,
  iconElements: ReactElement[],
): ReactElement => (
  <div className={singleRowRightSide}>
    {getHourElements(item, undefined, fullDay)}
    <div className={singleRowIcons}>{iconElements}</div>
  </div>
);

/** The same of logged time, of which only the notes are marked. */
export const getSingleRowLoggedTime = (
  item: BoxItem,
  color?: string,
  suvSingleDay?: string | null,
  displayFormat?: TimeFormat,
): ReactElement | null => {
  if (item.isTaskReference && !item.hasActiveTimer) return null;
  const hasNotes = Boolean(item.entity.notes) && !item.hasActiveTimer;
  return (
    <div className={singleRowRightSide}>
      {getHourElements(item, color, false, displayFormat)}
      {hasNotes && (
        <div className={singleRowIcons}>
          <DunavoNotes color={color} size={getIconSize(Boolean(suvSingleDay))} />
        </div>
      )}
    </div>
  );
};

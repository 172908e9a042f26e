import type { CSSProperties, ReactElement } from 'react';
import type { CompanyClock } from '@/common/lib/time/timeFormatPreference';
import { isFullDayTimeoff } from '@/common/lib/timeoffs';
import { getHoursDisplayFormat } from '@/libs/hours/hoursDisplayFormat';
import {
  boxInner,
  iconsContainer,
  iconsContainerBgVar,
  iconsContainerWrapper,
  singleRow,
} from '../entityItem.css';
import type { BoxItem, BoxRecords, BoxStyles, BoxView } from './BoxItem';
import { getHourElements } from './getHourElements';
import { getIconElements } from './getIconElements';
import { getNumRows } from './getNumRows';
import { getSingleRow, getSingleRowLoggedTime } from './getSingleRow';
import { getTextElements } from './getTextElements';
import { isPinnedTimeoff } from './isPinnedTimeoff';

const ICON_WIDTH = 15;
const ICON_GROUP_PADDING = 2;

/** What stands in an item's box, wherever a day is wide enough for words. */
export const getBoxInnerRegular = (
  item: BoxItem,
  reduxData: BoxRecords,
  companyPrefs: CompanyClock | undefined,
  { color, backgroundColor }: BoxStyles,
  { hourHeight, suvSingleDay, logTimeView }: BoxView,
): ReactElement => {
  const { type, entity } = item;
  const { user } = reduxData;
  const isLogged = type === 'loggedTime';
  const isFullDay = Boolean(isFullDayTimeoff(entity));
  const numRows = getNumRows(entity, hourHeight);
  const icons = getIconElements(item, color, suvSingleDay, user);
  const iconGroupWidth = isLogged ? 0 : icons.length * ICON_WIDTH + ICON_GROUP_PADDING;
  const displayFormat = getHoursDisplayFormat(user.prefs);
  const rows = getTextElements(
    entity,
    numRows,
    iconGroupWidth,
    reduxData,
    companyPrefs,
    suvSingleDay,
    logTimeView,
  );

  if (numRows === 0 && !isFullDay) {
    return (
      <div className={boxInner} data-zero-rows>
        <div className={singleRow}>
          {isLogged
            ? getSingleRowLoggedTime(item, color, suvSingleDay, displayFormat)
            : getSingleRow(item, isFullDay, icons)}
          {rows}
        </div>
      </div>
    );
  }
  const marks = { 'data-full-day': isFullDay, 'data-pinned-timeoff': isPinnedTimeoff(item) };
  return (
    <div className={boxInner} data-zero-rows={false} {...marks}>
      {rows}
      <div
        className={iconsContainerWrapper}
        style={{ [iconsContainerBgVar]: backgroundColor } as CSSProperties}
        {...marks}
      >
        <div className={iconsContainer}>{icons}</div>
      </div>
      {getHourElements(item, color, isFullDay, displayFormat)}
    </div>
  );
};

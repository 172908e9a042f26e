/*
 * Builds the content of a logged-time tooltip: the path of the entry, an excerpt of its notes if
 * it has any, and its hours. It is a plain function without hooks, so a caller can memoize its
 * result by item and records.
 */
import type { ReactElement } from 'react';
import type { CellItemOf } from '@/common/dunavo/types/cell';
import { getDisplayNotesExcerpt } from '@/common/lib/notes';
import { config } from '@/libs/config/config';
import { TIME_FORMAT } from '@/libs/constants/time';
import { getHoursDisplayFormat } from '@/libs/hours/hoursDisplayFormat';
import { preventDefaultAndStopPropagation } from '@/libs/web/events';
import type { BoxRecords } from '../box/BoxItem';
import { formatHours } from '../box/formatHours';
import { getPathTexts } from '../box/parentTexts';
import {
  bottomHoverTooltip,
  tooltipHours,
  tooltipLeft,
  tooltipLeftContent,
  tooltipRight,
} from './tooltip.css';

type TooltipRecords = Pick<BoxRecords, 'projects' | 'phases' | 'user'>;

/** What the tooltip of logged time tells. */
export const getTooltipContent = (
  { entity }: Pick<CellItemOf<'loggedTime'>, 'entity'>,
  reduxData: TooltipRecords,
): ReactElement => {
  const { task_name, notes, hours } = entity;
  // The native timer app shows clock time whatever the user prefers: 1.5 hours read "01:30" there,
  // but "1.5h" elsewhere for a user with decimal hours.
  const format = config.isNativeTimerApp
    ? TIME_FORMAT.time
    : getHoursDisplayFormat(reduxData.user.prefs);

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: keeps presses from the item that it belongs to
    <div className={bottomHoverTooltip} onMouseDown={preventDefaultAndStopPropagation}>
      <div className={tooltipLeft}>
        {getPathTexts(task_name, entity, reduxData).join(' / ')}
        {notes && <p className={tooltipLeftContent}>{getDisplayNotesExcerpt({ notes })}</p>}
      </div>
      <div className={tooltipRight}>
        <span className={tooltipHours}>{formatHours({ hours }, false, format)}</span>
      </div>
    </div>
  );
};

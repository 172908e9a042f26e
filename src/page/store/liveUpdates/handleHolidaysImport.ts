/*
 * Stores imported holidays one by one, each converted from the old form and sent as a creation.
 */
import { mapHolidayV1ToV3 } from '@/common/lib/formatters';
import type { LiveNotification } from '@/libs/types/liveUpdate';
import type { TimerAppThunk } from '@/page/state/timerAppState';
import { getActionTypes } from './getActionTypes';
import { liveUpdateDispatchCreator } from './liveUpdateDispatchCreator';

type OldHoliday = Parameters<typeof mapHolidayV1ToV3>[0];

export const handleHolidaysImport =
  ({ af_item, holidays }: LiveNotification): TimerAppThunk =>
  (dispatch) => {
    // Written as a negation so that a count that is no number stops here too, as a missing one
    // does.
    if (Array.isArray(af_item) || !((holidays?.count ?? 0) >= 1)) return;
    const imported = af_item?.after_data;
    const type = getActionTypes().HOLIDAYS_CREATE;
    // Anything but a list in after_data is treated as an empty import.
    for (const old of Array.isArray(imported) ? imported : []) {
      const payload = mapHolidayV1ToV3(old as OldHoliday);
      if (payload?.holiday_id) {
        liveUpdateDispatchCreator(dispatch)({ type, payload, id: payload.holiday_id });
      }
    }
  };

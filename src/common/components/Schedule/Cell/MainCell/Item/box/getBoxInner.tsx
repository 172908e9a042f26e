import type { ReactElement } from 'react';
import { DAY_WIDTH } from '@/common/dunavo/view/viewPreferences';
import type { CompanyClock } from '@/common/lib/time/timeFormatPreference';
import type { BoxItem, BoxRecords, BoxStyles, BoxView } from './BoxItem';
import { getBoxInnerNarrow } from './getBoxInnerNarrow';
import { getBoxInnerRegular } from './getBoxInnerRegular';

/** `itemWidth` is in days. */
export const getBoxInner = (
  dayWidth: number,
  itemWidth: number,
  item: BoxItem,
  reduxData: BoxRecords,
  companyPrefs: CompanyClock | undefined,
  styles: BoxStyles,
  props: BoxView,
): ReactElement =>
  dayWidth === DAY_WIDTH.MONTH && itemWidth === 1
    ? getBoxInnerNarrow(item, reduxData, styles, props)
    : getBoxInnerRegular(item, reduxData, companyPrefs, styles, props);

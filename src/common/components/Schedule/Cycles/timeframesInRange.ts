import type { Timeframe } from '@/common/api3/timeframes';

type Span = Pick<Timeframe, 'startDate' | 'endDate'>;

export const getDoesTimeframeStartInBounds = (timeframe: Span, startDate: Date): boolean =>
  timeframe.startDate >= startDate;

export const getEffectiveTimeframeStartDate = (timeframe: Span, startDate: Date): Date =>
  getDoesTimeframeStartInBounds(timeframe, startDate) ? timeframe.startDate : startDate;

export const getIsTimeFrameInRage = (timeframe: Span, startDate: Date, endDate: Date): boolean =>
  timeframe.startDate <= endDate && timeframe.endDate >= startDate;

export const getIndexOfFirstTimeFrameInRange = (
  timeframes: readonly Span[],
  startDate: Date,
  endDate: Date,
): number =>
  timeframes.findIndex((timeframe) => getIsTimeFrameInRage(timeframe, startDate, endDate));

export const getIndexOfLastTimeFrameInRange = (
  timeframes: readonly Span[],
  startDate: Date,
  endDate: Date,
): number =>
  timeframes.findLastIndex((timeframe) => getIsTimeFrameInRage(timeframe, startDate, endDate));

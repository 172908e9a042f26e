/*
 * Lays out a week picker and restyles the date range calendar inside it by the calendar's global
 * class names.
 */
import styled from 'styled-components';
import { Label16 } from '@/ui/deprecated/Kestova/Typography';

/**
 * Gone at a width of 1010px and below, still there at 1011px.
 */
export const Wrapper = styled.div`
  display: flex;
  flex: 1 0 auto;
  align-items: center;

  @media (max-width: 1010px) {
    display: none;
  }
`;

/**
 * The rules hang on class names set elsewhere, so a renamed class silently loses its styling here.
 */
export const WeekRangePickerContainer = styled.div`
  .DateRangePicker,
  .DateRangePicker__Month {
    width: 100%;
  }
  /* Made for a narrower calendar. */
  .DateRangePicker > button {
    margin-left: 6px;
  }
  .DateRangePicker__MonthDates .DateRangePicker__Date {
    .hover-bg {
      background: none;
    }
    &.DateRangePicker__Date--otherMonth {
      opacity: 1;

      .DateRangePicker__CalendarSelection {
        opacity: 1;
      }
      .DateRangePicker__DateLabel {
        opacity: 0.25;
      }
    }
  }
`;

export const RangeSelectorContainer = styled.div`
  display: flex;
  align-items: center;
  padding-bottom: 12px;
  border-bottom: 1px solid ${({ theme }) => theme.stroke1};
`;

export const RangeSelectorLabel = styled.div`
  ${Label16.SB600}
  margin-right: 12px;
`;

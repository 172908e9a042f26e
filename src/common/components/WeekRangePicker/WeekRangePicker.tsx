/*
 * Shows which week a schedule is on and leads to another by the today button, the arrows, a preset
 * or a day in the calendar. The week on show belongs to the parent: each of these ways reports a
 * date through `handleSelect`, and the picker moves on when new props come back. Its own state is
 * just whether the panel is open and which date is highlighted in it. Dates are worked out from
 * `value`, but wording and presets go by the week numbers, so the parent must change `value` and
 * `suvWeek` together.
 */
import { addWeeks } from 'date-fns';
import { type CSSProperties, useEffect, useRef, useState } from 'react';
import { asDateText } from '@/libs/dates/asDateText';
import { getWeekBoundary } from '@/libs/dates/dateRanges';
import { parseTavroDate } from '@/libs/dates/dateText';
import { getDateRangeText } from '@/libs/dates/getDateRangeText';
import { t } from '@/libs/i18n/t';
import { CUSTOM_RANGE_MODE } from '@/libs/timeRange/timeRangeOpts';
import type { GivenDate } from '@/libs/types/dateText';
import { DateRangePicker } from '@/ui/deprecated/DateRangePicker/calendar/DateRangePicker';
import { PaginationArrow } from '@/ui/deprecated/DateRangePicker/PaginationArrow';
import { DropdownSelect } from '@/ui/deprecated/DropdownSelect/DropdownSelect';
import { DownSmall } from '@/ui/deprecated/Icons/iconChevronDownSmall';
import IconCalendar from '@/ui/deprecated/Kestova/Icons/Icon/IconCalendar';
import { Popover } from '@/ui/deprecated/Tooltip/Popover';
import { NavIconBtn } from '../NavIconBtn/NavIconBtn';
import {
  RangeSelectorContainer,
  RangeSelectorLabel,
  WeekRangePickerContainer,
  Wrapper,
} from './containers';
import { getWeekPreset, getWeekPresets, getWeekText } from './getWeekText';
import { Styles } from './Styles';
import { WeekArrows } from './WeekArrows';

/**
 * An option without `start` can be shown as the current one, but picking it does nothing.
 */
type WeekOption = { value: string; label: string; start?: () => Date };

type WeekRangePickerProps = {
  /** Any day of the week on show. */
  value: GivenDate;
  /** Told a day of the week to show. */
  handleSelect: (date: Date) => void;
  /** The weekday on which weeks start; 0 is Sunday. */
  firstOfWeek?: number;
  /** The number of the week on show, counted as `currentWeek` is. */
  suvWeek: number;
  /** The number of today's week. */
  currentWeek: number;
  /**
   * Must lie in the week that `currentWeek` counts: the today button is disabled by the numbers
   * but reports this date.
   */
  today: GivenDate;
  style?: CSSProperties;
  showToday?: boolean;
  showArrows?: boolean;
};

/**
 * `today` may come as text, while `handleSelect` is promised a Date.
 */
const toDate = (date: GivenDate) => (typeof date === 'string' ? parseTavroDate(date) : date);

/** Leads a schedule from week to week. */
export const WeekRangePicker = ({
  value,
  handleSelect,
  firstOfWeek = 0,
  suvWeek,
  currentWeek,
  today,
  style,
  showToday = true,
  showArrows = true,
}: WeekRangePickerProps) => {
  const [tipShowing, setTipShowing] = useState(false);
  // The date highlighted in the calendar, if there is one. It moves the range marked there, not
  // the label or the arrows.
  const [overrideValue, setOverrideValue] = useState<Date>();
  // Opening the panel doesn't move the focus into it, so the button's Tab handler uses this to
  // lead the keyboard there.
  const panel = useRef<HTMLDivElement>(null);

  // Closes the panel when the window loses the focus. The listener exists only while the panel is
  // open, and the cleanup takes it off on closing and on unmounting.
  useEffect(() => {
    if (!tipShowing) return;
    const close = () => setTipShowing(false);
    window.addEventListener('blur', close);
    return () => window.removeEventListener('blur', close);
  }, [tipShowing]);

  // The week on show, kept apart from the highlighted one below. With 12 May on show and the
  // pointer on 22 May, the next arrow has to give 19 May; counted from the highlighted week it
  // would give 26 May.
  const [firstDay, lastDay] = getWeekBoundary(value, firstOfWeek);
  const [start, end] = getWeekBoundary(overrideValue ?? value, firstOfWeek);

  // A week without a preset, such as 202 when the current one is 200, counts as custom.
  const currentPreset = getWeekPreset(suvWeek, currentWeek)?.value ?? CUSTOM_RANGE_MODE;
  const options: WeekOption[] = getWeekPresets();
  if (currentPreset === CUSTOM_RANGE_MODE) {
    // Listed only while it is the current value, so that the dropdown has an entry to show as
    // chosen. It is added to the array that `getWeekPresets` returned, which therefore has to be a
    // new one at each call.
    options.push({ value: CUSTOM_RANGE_MODE, label: t('8Tg/JR', 'Custom') });
  }

  // Used when the week has no wording of its own, as for "26 May - 01 Jun". Years are added where
  // the week isn't wholly in the current one, as in "29 Dec 2024 - 04 Jan 2025".
  const getWeekDates = () =>
    getDateRangeText({
      start: asDateText(firstDay),
      end: asDateText(lastDay),
      includeYear: true,
      dateFormat: 'dd MMM',
      fullDateFormat: 'dd MMM yyyy',
    });

  // Drops the highlight before reporting, so that the calendar marks the week the parent sets next
  // and not the one last pointed at. The arrows come through here as well, so a step also closes
  // an open panel.
  const selectAndClose = (date: Date) => {
    setOverrideValue(undefined);
    setTipShowing(false);
    handleSelect(date);
  };

  // The today button reports today itself, while the arrows and the calendar report the first day
  // of a week, so `handleSelect` has to cope with any weekday.
  return (
    <Wrapper style={style}>
      {showToday && (
        <Styles.TodayButton
          type="button"
          disabled={suvWeek === currentWeek}
          onClick={() => handleSelect(toDate(today))}
        >
          {t('ecUA8p', 'Today')}
        </Styles.TodayButton>
      )}
      {showArrows && (
        <WeekArrows
          onLeftClick={() => selectAndClose(addWeeks(firstDay, -1))}
          onRightClick={() => selectAndClose(addWeeks(firstDay, 1))}
        />
      )}
      <Popover
        ref={panel}
        ariaLabel={t('ItMGda', 'Date range')}
        className="menu datepicker"
        placement="bottom-start"
        distance={5}
        maxWidth="300px"
        arrow={false}
        open={tipShowing}
        onOpenChange={setTipShowing}
        onOpenAutoFocus={(event) => event.preventDefault()}
        content={
          <WeekRangePickerContainer>
            <RangeSelectorContainer>
              <RangeSelectorLabel>{t('ItMGda', 'Date range')}</RangeSelectorLabel>
              <DropdownSelect
                align="bottom"
                minSelectWidth={185}
                tickSelectedOption
                tickRight
                options={options}
                value={currentPreset}
                onChange={(option) => option.start && selectAndClose(option.start())}
              />
            </RangeSelectorContainer>
            <DateRangePicker
              numberOfCalendars={1}
              selectionType="range"
              singleDateRange
              weekSelection
              paginationArrowComponent={PaginationArrow}
              firstOfWeek={firstOfWeek}
              value={{ start, end }}
              onHighlightDate={setOverrideValue}
              onSelect={(day) => selectAndClose(getWeekBoundary(day, firstOfWeek)[0])}
            />
          </WeekRangePickerContainer>
        }
      >
        <NavIconBtn
          iconLeft={<IconCalendar />}
          iconRight={<DownSmall />}
          onKeyDown={({ key, shiftKey }) => {
            // Tab goes on from there, to the first thing in the panel.
            if (key === 'Tab' && !shiftKey) panel.current?.focus();
          }}
        >
          {getWeekText(suvWeek, currentWeek) ?? getWeekDates()}
        </NavIconBtn>
      </Popover>
    </Wrapper>
  );
};

export default WeekRangePicker;

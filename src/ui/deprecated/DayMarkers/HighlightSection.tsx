/*
 * Holds the building blocks of the list of highlights: a titled section, a row with a colored
 * circle, and the holiday section made of both. The holiday section gives its rows one fixed color
 * and ignores a holiday's own.
 */
import type { ReactNode } from 'react';
import { HOLIDAY_COLOR } from './DayDots';
import { header, highlightCircle, list, row, words } from './dayTooltip.css';
import type { HolidayHighlight } from './highlight';

type HighlightSectionProps = {
  title: string;
  /** List items. */
  children: ReactNode;
};

export const HighlightSection = ({ title, children }: HighlightSectionProps) => (
  <section>
    <div className={header}>{title}</div>
    <ul className={list}>{children}</ul>
  </section>
);

type HighlightRowProps = {
  /** Six hexadecimal digits. */
  color: string;
  children: ReactNode;
};

export const HighlightRow = ({ color, children }: HighlightRowProps) => (
  <li className={row}>
    <span className={highlightCircle} style={{ backgroundColor: `#${color}` }} />
    <span className={words}>{children}</span>
  </li>
);

/**
 * A truthy region id decides for the notes, even if they are null, and the row then has a circle
 * without words. A missing name gives false or an empty text, which React shows as nothing.
 */
const getHolidayName = (holiday: HolidayHighlight) =>
  'region_holiday_id' in holiday && holiday.region_holiday_id
    ? holiday.timeoff_notes
    : 'name' in holiday && holiday.name;

type HolidaySectionProps = { holidays: readonly HolidayHighlight[] };

/**
 * Without holidays this is false, so no heading stands above an empty list.
 */
export const HolidaySection = ({ holidays }: HolidaySectionProps) =>
  holidays.length > 0 && (
    <HighlightSection title="Holidays">
      {holidays.map((holiday, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows hold nothing that could mix up
        <HighlightRow key={index} color={HOLIDAY_COLOR}>
          {getHolidayName(holiday)}
        </HighlightRow>
      ))}
    </HighlightSection>
  );

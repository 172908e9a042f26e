import { DAY_WIDTH } from '@/common/dunavo/view/viewPreferences';

type DotsOptions = {
  /** Of highlights. */
  count: number;
  /** In pixels, as are all sizes here. */
  dayWidth: number;
  large?: boolean;
  reportsView?: boolean;
};

/** How many dots a day has room for, and how wide their group gets; the narrowest day first. */
const ROOMS = [
  { upTo: DAY_WIDTH.MONTH, groupWidth: 15, maxDots: 3 },
  { upTo: 90, groupWidth: 22, maxDots: 5 },
  { upTo: 140, groupWidth: 30, maxDots: 5 },
  { upTo: 160, groupWidth: 45, maxDots: 6 },
  { upTo: 180, groupWidth: 60, maxDots: 7 },
];
const WIDE_ROOM = { groupWidth: 140, maxDots: 12 };

export const getDotsLayout = ({ count, dayWidth, large, reportsView }: DotsOptions) => {
  const { groupWidth, maxDots } = ROOMS.find(({ upTo }) => dayWidth <= upTo) ?? WIDE_ROOM;
  const isNarrow = dayWidth <= DAY_WIDTH.MONTH;
  const largestSpacing = large ? 12 : 8;
  const dots = Math.min(count, maxDots);
  const spacing = Math.min(largestSpacing, Math.floor(groupWidth / dots));

  const getOffset = () => {
    if (reportsView) return dayWidth / 2 - (spacing * dots) / 2;
    // A single dot stands below the middle of the date.
    if (dayWidth === DAY_WIDTH.MONTH && dots === 1) return 10;
    return isNarrow ? 5 : 8;
  };
  const offset = getOffset();
  return {
    dots,
    dotSize: isNarrow ? 5 : largestSpacing,
    spacing,
    /** Between the dots and either end of the group. */
    offset,
    width: 2 * offset + spacing * dots,
  };
};

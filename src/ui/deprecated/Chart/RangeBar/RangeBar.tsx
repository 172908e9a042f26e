import { type DefaultTheme, useTheme } from 'styled-components';
import { getThemeColor } from '../../Theme/getThemeColor';
import { getCheckerboardLight } from '../checkerboardLight';
import { bar, container, verticalDivider } from './rangeBar.css';

type Segment = {
  value: number;
  /** A colour's name in the theme, its value, or "dark-checker", "light-checker", "timeoff". */
  color?: string;
  borderColor?: string;
  /** Else only the first segment has one: neighbours share a line. */
  leftBorder?: boolean;
  divider?: boolean;
};

type RangeBarProps = {
  /** From left to right. */
  series: readonly Segment[];
  /** The values are percentages of the bar already. */
  asPercent?: boolean;
};

const getFill = (theme: DefaultTheme, color = 'blue') => {
  if (color === 'dark-checker') return getCheckerboardLight(theme.teal);
  if (color === 'light-checker') return getCheckerboardLight(theme.midTeal);
  return color === 'timeoff' ? undefined : getThemeColor(theme, color);
};

const PATTERNS = ['dark-checker', 'light-checker', 'timeoff'];

const getLine = (theme: DefaultTheme, { color = '', borderColor }: Segment) => {
  const lineColor = borderColor || (PATTERNS.includes(color) ? '' : color);
  return lineColor ? `1px solid ${getThemeColor(theme, lineColor)}` : undefined;
};

/** How an amount splits into kinds: one bar of coloured segments. */
const RangeBar = ({ series, asPercent = false }: RangeBarProps) => {
  const theme = useTheme();
  const total = series.reduce((sum, { value }) => sum + value, 0);
  const getPercent = ({ value, color }: Segment) => {
    const percent = asPercent ? value : (100 * value) / (total || 1);
    // Widths rarely come to whole pixels: this keeps the ends of bars below each other in line.
    return color === 'white' ? percent + 1 : percent;
  };

  return (
    <div className={container}>
      {series.map((segment, index) => {
        const percent = getPercent(segment);
        const line = percent === 0 ? undefined : getLine(theme, segment);
        return (
          <div
            // biome-ignore lint/suspicious/noArrayIndexKey: a segment is its place
            key={index}
            className={bar}
            style={{
              width: `${percent}%`,
              background: getFill(theme, segment.color),
              borderTop: line,
              borderRight: line,
              borderBottom: line,
              borderLeft: index === 0 || segment.leftBorder ? line : undefined,
            }}
          >
            {segment.divider && (
              <div className={verticalDivider} style={{ background: theme.charcoalGrey }} />
            )}
          </div>
        );
      })}
    </div>
  );
};

export default RangeBar;

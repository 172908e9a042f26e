/*
 * Builds the inline style of a time off from its type's colour, its status and its place in the
 * cell. Confirmed ones get faded diagonal stripes, unconfirmed ones a transparent box with a
 * dashed line in the type's colour. Print mode bypasses all of this and returns a style of its
 * own.
 */
import { legacyColors } from '@/libs/theme/legacyColors';
import type { TimeoffType } from '@/libs/types/timeoffType';
import { getDiagonalStripeGradient } from '@/libs/web/getDiagonalStripeGradient';
import { ZEP } from '../../../kestova/colors/ZEP';
import { fakeOpacity } from '../../colors/utils/fakeOpacity';
import { hexToRgb, hexToRgbChannels } from '../../colors/utils/oldColorUtils';
import { isRejectedTimeoff, isTentativeTimeoff } from '../../timeoffs';
import type { CellStyles, CellStylesConfig, StyledItem } from '../types';
import { getItemOpacity } from './getItemOpacity';

const BORDER_GREY = '#cccccc';
const INVISIBLE_BORDER = '1px solid transparent';

const isUnconfirmed = ({ entity }: StyledItem) =>
  isTentativeTimeoff(entity) || isRejectedTimeoff(entity);

/** Nothing without a type: the colour of a time off is that of its type. */
export const getTimeoffBackgroundAndColor = (
  item: StyledItem,
  type: Pick<TimeoffType, 'color'> | null | undefined,
): Pick<CellStyles, 'backgroundColor' | 'backgroundImage' | 'color'> | undefined => {
  if (!type) return undefined;
  // The type's colour is stored without "#". The value returned here colours the text and, through
  // `getBorders`, the dashed line too.
  if (isUnconfirmed(item)) return { backgroundColor: 'transparent', color: `#${type.color}` };

  // Mixes the colour with white instead of making it transparent: 0, 149, 216 at 0.25 becomes 191,
  // 229, 245.
  const faded = fakeOpacity(...hexToRgbChannels(type.color), 0.25);
  // Fades the faded colour once more, which leaves about a tenth of the original: 191, 229, 245
  // becomes 229, 245, 251.
  const channels = item.isInLockPeriod ? fakeOpacity(...faded, 0.4) : faded;
  return {
    backgroundImage: getDiagonalStripeGradient(`rgba(${channels.join(', ')}, 1)`, -45),
    color: item.isInLockPeriod ? ZEP.Lt.Emphasis.Low : 'rgba(0, 0, 0, 0.5)',
  };
};

type Borders = { top: string; bottom: string; sides: string };

const onAllSides = (border: string): Borders => ({ top: border, bottom: border, sides: border });

/**
 * The order decides: a selection beats the dashed line, and that beats the rules for full and
 * partial days. `color` matters to the dashed line alone, so the text colour of a confirmed time
 * off has no effect here.
 */
const getBorders = (item: StyledItem, isSelected: boolean | undefined, color?: string): Borders => {
  const greyBorder = `1px solid ${BORDER_GREY}`;
  if (isSelected) return onAllSides(`1px solid ${legacyColors.charcoalGrey}`);
  if (isUnconfirmed(item)) return onAllSides(`1px dashed ${color ?? BORDER_GREY}`);
  if (item.entity.full_day) return onAllSides(INVISIBLE_BORDER);
  // Part of a day is marked off by grey lines above and below. At the top of the cell the upper
  // one is transparent; an item without `y` gets it in grey.
  return {
    top: item.y === 0 ? INVISIBLE_BORDER : greyBorder,
    bottom: greyBorder,
    sides: INVISIBLE_BORDER,
  };
};

/** The first argument stands where other items take their calculated colours. */
export const getTimeOffStyles = (
  _colors: unknown,
  item: StyledItem,
  { isPrintMode, isSelected, timeOffType }: CellStylesConfig = {},
): CellStyles => {
  // Returns before selection, status and opacity are looked at, so none of them shows on paper.
  if (isPrintMode) {
    return {
      background: 'white',
      color: legacyColors.blueGrey,
      border: `1px solid rgba(${hexToRgb(timeOffType?.color, 0.3)})`,
    };
  }
  const colors = getTimeoffBackgroundAndColor(item, timeOffType);
  const borders = getBorders(item, isSelected, colors?.color);
  return {
    backgroundSize: '5px 5px',
    borderTop: borders.top,
    borderBottom: borders.bottom,
    borderRight: borders.sides,
    borderLeft: borders.sides,
    borderRadius: isUnconfirmed(item) ? 3 : 0,
    ...colors,
    opacity: getItemOpacity(item.entity),
  };
};

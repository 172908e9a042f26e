/*
 * Styles the bubble and its close icon. `StyledNotification` turns props into custom properties,
 * which the arrow inherits, as it is made of the bubble's two pseudo-elements; border and arrow
 * thus share one width and colour. The position names a side of the anchor, so the arrow sits on
 * the bubble's opposite side.
 */
import styled, { css } from 'styled-components';
import { Settings } from '../Kestova/Animation';
import { ZEP } from '../Kestova/Colors';
import { E500 } from '../Kestova/Elevations';
import IconClose from '../Kestova/Icons/Icon/IconClose';
import type { Position } from './getPlacement';

const { Medium, Low } = ZEP.Lt.Emphasis;
const { Duration, Easing } = Settings;

/** The bubble's side that faces its anchor, and the end of it from which the arrow is placed. */
const ARROW_SIDES = {
  top: { side: 'bottom', along: 'left' },
  bottom: { side: 'top', along: 'left' },
  left: { side: 'right', along: 'top' },
  right: { side: 'left', along: 'top' },
} as const;

/** Two triangles: the upper one leaves a rim of the lower one, which continues the border. */
const getArrow = (position: Position, color: string) => {
  const { side, along } = ARROW_SIDES[position];
  // The lower triangle's box is 18 px deep: with a 1 px border, an offset of 19 px puts its base
  // on the border's outer edge.
  const outerOffset = 'var(--arrow-size) + var(--border-width)';
  // The upper box is two border widths deeper, 20 px for a 1 px border, so its base covers the
  // border where the arrow joins the bubble.
  const innerOffset =
    position === 'top' ? outerOffset : 'var(--arrow-size) + var(--border-width) / 2';
  // The boxes have no size but their borders: colouring just one of the four leaves a triangle
  // that points at the anchor. The `border` shorthand has to come first, as it resets widths and
  // colours.
  return css`
    &::before,
    &::after {
      content: '';
      position: absolute;
      /* On a whole pixel, or the two would be rounded apart. */
      ${along}: round(var(--arrow-position, 50%), 1px);
      width: 0;
      height: 0;
      border: solid transparent;
      pointer-events: none;
    }
    &::before {
      ${side}: calc(-1 * (${outerOffset}));
      margin-${along}: calc(var(--arrow-size) / -2);
      border-width: calc(var(--arrow-size) / 2);
      border-${position}-color: var(--boder-color);
    }
    &::after {
      ${side}: calc(-1 * (${innerOffset}));
      margin-${along}: calc(-1 * (var(--arrow-size) / 2 + var(--border-width)));
      border-width: calc(var(--arrow-size) / 2 + var(--border-width));
      border-${position}-color: ${color};
    }
  `;
};

type StyledNotificationProps = {
  /**
   * Without it no arrow is drawn.
   */
  $position?: Position;
  /** In pixels. */
  $width: number;
  $bgColor: string;
  /** In pixels; shown only in a colour. */
  $borderWidth?: number;
  $borderColor?: string;
  $arrowPosition?: string;
};

/**
 * Without a border the width is `0px`, not a bare 0, which the arrow's `calc()` couldn't add to a
 * length.
 */
export const StyledNotification = styled.div<StyledNotificationProps>`
  ${({ $borderWidth, $borderColor }) => {
    const hasBorder = $borderWidth && $borderColor;
    return css`
      --border-width: ${hasBorder ? $borderWidth : 0}px;
      --boder-color: ${hasBorder ? $borderColor : 'transparent'};
    `;
  }}
  --arrow-size: 18px;
  ${({ $arrowPosition }) => $arrowPosition && `--arrow-position: ${$arrowPosition};`}

  ${E500}
  display: flex;
  flex-direction: column;
  width: ${({ $width }) => $width}px;
  border: var(--border-width) solid var(--boder-color);
  border-radius: 8px;
  background: ${({ $bgColor }) => $bgColor};

  &,
  & * {
    box-sizing: border-box;
  }
  ${({ $position, $bgColor }) => $position && getArrow($position, $bgColor)}
`;

/**
 * Placed out of the flex column's flow, so it takes no room from the children, which may run
 * beneath it.
 */
export const StyledIconClose = styled(IconClose)`
  --svg-icon-color: ${Medium};
  position: absolute;
  top: 4px;
  right: 4px;
  cursor: pointer;

  path {
    transition: stroke ${Duration.Normal} ${Easing.InOutCurve};
  }
  &:hover {
    --svg-icon-color: ${Low};
  }
`;

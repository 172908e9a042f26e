import styled from 'styled-components';
import { StyledAvatar } from '../Avatar/StyledAvatar';
import { Settings } from '../Kestova/Animation';
import { Primary, ZEP } from '../Kestova/Colors';
import { E150 } from '../Kestova/Elevations';
import { List as listScrollbar } from '../Kestova/Scrollbar';
import { Label14 } from '../Kestova/Typography';

const { Emphasis, Surface } = ZEP.Lt;
const { Duration, Easing } = Settings;
const Blue = Primary.Zorl.Light;

type RowColors = Record<'highlighted' | 'pressed' | 'selected', [label: string, ground: string]>;

const APPEARANCES = {
  mirl: {
    highlighted: [Emphasis.High, Surface.Surf4],
    pressed: [Emphasis.High, Surface.Surf6],
    selected: [Emphasis.High, 'transparent'],
  },
  zorl: {
    highlighted: [Blue[9], Blue[4]],
    pressed: [Blue[11], Blue[6]],
    selected: [Blue[9], 'transparent'],
  },
} satisfies Record<string, RowColors>;

export type Appearance = keyof typeof APPEARANCES;

const setColors = ([label, ground]: readonly string[]) =>
  `--row-label: ${label}; --row-ground: ${ground};`;

export const StyledLabel = styled.span`
  ${Label14.M500}
  flex: 1;
  min-width: 0;
  overflow: hidden;
  color: var(--row-label);
  text-overflow: ellipsis;
  white-space: nowrap;
  transition: color ${Duration.Short} ${Easing.InOutCurve};
`;

export const StyledItem = styled.div<{ $height: number }>`
  position: relative;
  z-index: 0;
  display: flex;
  align-items: center;
  gap: 10px;
  box-sizing: border-box;
  height: ${({ $height }) => $height}px;
  padding: 0 10px;

  &::before {
    content: '';
    position: absolute;
    inset: 0;
    z-index: -1;
    border-radius: 6px;
    background: var(--row-ground);
    opacity: 0;
    transform: scale(0.9);
    transition:
      transform ${Duration.Normal} ${Easing.InOutCurve},
      background-color ${Duration.Short} ${Easing.InOutCurve},
      opacity ${Duration.Short} ${Easing.InOutCurve};
  }
  &.selected::before,
  &.highlighted::before,
  &.pressable:active::before {
    opacity: 1;
    transform: none;
  }
  &.pressable {
    cursor: pointer;
  }
  /* Its own ground would vanish in the row's. */
  &.highlighted ${StyledAvatar}::before {
    background: ${Emphasis.White};
  }
`;

export const StyledList = styled.div<{ $padding: number }>`
  ${listScrollbar}
  position: relative;
  box-sizing: border-box;
  padding: ${({ $padding }) => $padding}px;
  overflow: hidden auto;

  /* How wide it is where nothing around it says so. */
  &::after {
    content: '';
    display: block;
    width: ${({ $padding }) => 220 - 2 * $padding}px;
  }
  &:not(:empty) {
    ${E150}
    border-radius: 6px;
    background: ${Emphasis.White};
  }
`;

export const StyledListWrapper = styled.div<{ $appearance: Appearance; $takesMouse: boolean }>`
  outline: none;
  pointer-events: ${({ $takesMouse }) => ($takesMouse ? 'auto' : 'none')};

  ${StyledItem} {
    --row-label: ${Emphasis.Medium};
    --row-ground: transparent;

    &.selected {
      ${({ $appearance }) => setColors(APPEARANCES[$appearance].selected)}
    }
    &.highlighted {
      ${({ $appearance }) => setColors(APPEARANCES[$appearance].highlighted)}
    }
    &.pressable:active {
      ${({ $appearance }) => setColors(APPEARANCES[$appearance].pressed)}
    }
  }
`;

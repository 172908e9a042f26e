/*
 * Styles the overlapping row: narrow containers set the spacing, and full-size hit areas inside
 * them carry the avatars. A covered avatar shows one initial, centred in its visible part. A
 * clickable one comes to the front and rises under the pointer or focus.
 */
import styled, { css } from 'styled-components';
import { Settings } from '@/ui/deprecated/Kestova/Animation';
import { Primary } from '@/ui/deprecated/Kestova/Colors';
import { Label11 } from '@/ui/deprecated/Kestova/Typography';
import { type AvatarSize, getAvatarSizeStyles, StyledAvatar } from '../Avatar/AvatarImage';

const Blue = Primary.Zorl.Light;
const { Duration, Easing } = Settings;

export const StyledAvatarGroup = styled.span`
  display: inline-flex;
  align-items: flex-start;
  isolation: isolate;
`;

/** As wide as what the next avatar leaves uncovered. */
export const StyledContainer = styled.span`
  position: relative;
  flex: none;
`;

type HitProps = {
  $size: AvatarSize;
  $lifts: boolean;
  /** In pixels, where the next avatar covers the rest. */
  $uncovered?: number;
};

/**
 * The white ring also eats into the neighbour's visible part: of 16.8px, 15.3px are left for the
 * letter.
 */
const GAP = '1.5px';

/**
 * A shadow takes no room in the layout, so the widths worked out by the group still hold.
 */
const gap = css`
  box-shadow: 0 0 0 ${GAP} ${({ theme }) => theme.white};
`;

/** Half a letter reads as another one, so only the first is shown, in the middle of its room. */
const firstInitial = css<HitProps>`
  &:not(button:is(:hover, :focus-visible)) ${StyledAvatar} > .initials {
    display: block;
    width: calc(${({ $uncovered }) => $uncovered}px - ${GAP});
    height: 1lh;
    margin-block: auto;
    font-size: 0;
    text-align: center;

    &::first-letter {
      ${({ $size }) => getAvatarSizeStyles({ size: $size })}
    }
  }
`;

/**
 * The containers have no z-index of their own, so a hit area with 1 rises above its neighbours
 * within the group. A lone avatar doesn't move.
 */
const clickable = css<HitProps>`
  cursor: pointer;

  &:hover,
  &:focus-visible {
    z-index: 1;
  }
  &:hover ${StyledAvatar}, &:focus-visible ${StyledAvatar} {
    transform: ${({ $lifts }) => $lifts && 'translateY(-20%)'};

    &::after {
      transform: none;
    }
  }
  /* The ring goes along with the avatar that rises. */
  &:focus-visible {
    outline: none;
  }
  &:focus-visible ${StyledAvatar} {
    outline: 2px solid ${Blue[9]};
  }
`;

/**
 * The avatar ignores the pointer so that hovering is judged by this element, which stays still;
 * otherwise the avatar could rise away from under the pointer and drop back. Its blue ring rests
 * at 0.8 of its size and grows to full size when `clickable` applies.
 */
export const StyledHit = styled.span<HitProps>`
  position: absolute;
  top: 0;
  left: 0;
  padding: 0;
  border-radius: 50%;

  ${StyledAvatar} {
    ${gap}
    background: ${({ theme }) => theme.white};
    pointer-events: none;
    transition: transform ${Duration.Normal} ${Easing.InOutCurve};

    &::after {
      content: '';
      position: absolute;
      inset: -1px;
      z-index: -2;
      border: 1px solid ${Blue[9]};
      border-radius: 50%;
      transform: scale(0.8);
      transition: transform ${Duration.Normal} ${Easing.InOutCurve};
    }
  }
  ${({ $uncovered }) => $uncovered && firstInitial}
  ${({ onClick }) => onClick && clickable}
`;

/**
 * Must be positioned, or the last avatar, which is absolute and runs on beneath it, would be
 * painted over the tile.
 */
export const StyledMore = styled.span`
  ${Label11.M500}
  ${gap}
  position: relative;
  display: flex;
  flex: none;
  align-items: center;
  justify-content: center;
  border-radius: 50%;
  background: ${Blue[4]};
  color: ${Blue[9]};
`;

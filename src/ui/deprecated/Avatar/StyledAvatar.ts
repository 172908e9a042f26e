/*
 * Draws the avatar's circle and stacks its layers: the ground at z-index -1, the initials, and the
 * photo at 1. The circle's own z-index of 0 keeps that -1 from slipping behind the page. The photo
 * starts transparent; the `loaded` class shows it and hides the initials, which must be its next
 * sibling for that. Disabling halves the opacity of the single layers, not of the circle, so other
 * children laid over it stay at full strength.
 */
import styled from 'styled-components';
import { Settings } from '../Kestova/Animation';
import { type AvatarSize, getAvatarSizeStyles } from './avatarSizes';

type StyleProps = { $size: AvatarSize; $disabled?: boolean };

/** The circle of every avatar, for other style sheets to select too. */
export const StyledAvatar = styled.span<StyleProps>`
  --avatar-opacity: ${({ $disabled }) => ($disabled ? 0.5 : 1)};
  position: relative;
  z-index: 0;
  display: flex;
  flex: none;
  align-items: center;
  justify-content: center;
  border-radius: 50%;
  color: ${({ theme }) => theme.zorlLight9};
  font-weight: bold;
  ${({ $size }) => getAvatarSizeStyles({ size: $size })}

  &::before {
    content: '';
    position: absolute;
    inset: 0;
    z-index: -1;
    border-radius: inherit;
    background: ${({ theme }) => theme.zorlLight4};
    opacity: var(--avatar-opacity);
  }
  > img {
    position: relative;
    z-index: 1;
    width: 100%;
    height: 100%;
    border-radius: inherit;
    object-fit: cover;
    opacity: 0;
    transition: opacity ${Settings.Duration.Normal} ${Settings.Easing.InOutCurve};
  }
  > img.loaded {
    opacity: var(--avatar-opacity);
  }
  > .initials {
    position: absolute;
    inset: 0;
    display: flex;
    align-items: center;
    justify-content: center;
    opacity: var(--avatar-opacity);
    pointer-events: none;
    transition: opacity ${Settings.Duration.Normal} ${Settings.Easing.InOutCurve};
  }
  /* A photo may have transparent parts. */
  > img.loaded + .initials {
    opacity: 0;
  }
  > svg {
    opacity: var(--avatar-opacity);
  }
`;

import type { ComponentType, ReactNode } from 'react';
import styled from 'styled-components';
import { Settings } from '../Animation';
import { ZEP } from '../Colors';
import { Label14 } from '../Typography';
import { chooseElement, type LinkOrButtonAttributes } from './chooseElement';

const { Emphasis, Surface } = ZEP.Lt;
const { Duration, Easing } = Settings;

const StyledButton = styled.button`
  ${Label14.M500}
  position: relative;
  isolation: isolate;
  display: flex;
  align-items: center;
  gap: 16px;
  padding: 8px;
  outline: none;
  color: ${Emphasis.Medium};
  --svg-icon-color: currentColor;
  transition: color ${Duration.Short} ${Easing.InOutCurve};

  &::before {
    content: '';
    position: absolute;
    inset: 0;
    z-index: -1;
    border-radius: 8px;
    background: ${Surface.Surf4};
    opacity: 0;
    transform: scale(0.9);
    transition:
      transform ${Duration.Normal} ${Easing.InOutCurve},
      background-color ${Duration.Short} ${Easing.InOutCurve},
      opacity ${Duration.Short} ${Easing.InOutCurve};
  }

  &:hover,
  &:focus,
  &[data-active='true'] {
    color: ${Emphasis.High};
  }
  &:hover::before,
  &:focus::before,
  &:active::before,
  &[data-active='true']::before {
    opacity: 1;
    transform: none;
  }
  &:active::before,
  &[data-active='true']::before {
    background: ${Surface.Surf5};
  }
  /* The highlight alone would hide the focus of the active entry. */
  &:focus-visible::before {
    box-shadow: inset 0 0 0 2px ${Emphasis.Primary};
  }

  > span:empty {
    display: none;
  }
`;

interface SettingsNavButtonProps extends LinkOrButtonAttributes {
  icon?: ComponentType;
  /** The entry whose settings are shown. */
  active?: boolean;
  children?: ReactNode;
}

const NavButton = ({ icon: Icon, active, children, ...rest }: SettingsNavButtonProps) => (
  <StyledButton as={chooseElement(rest)} {...rest} data-active={active}>
    {Icon && <Icon />}
    <span>{children}</span>
  </StyledButton>
);

/** `_styles` is for other style sheets to select. */
export const SettingsNavButton = Object.assign(NavButton, { _styles: { StyledButton } });

/*
 * An entry of a settings menu: an icon and a label on a plate that shows on hover, focus, press or
 * while the entry is active. NavButton lets `to` and `href` choose the element, and the styled
 * button takes on that element with its looks unchanged. The active state travels as a data
 * attribute, which the style sheet reads.
 */
import type { ComponentType, ReactNode } from 'react';
import styled from 'styled-components';
import { Settings } from '../Animation';
import { ZEP } from '../Colors';
import { focusedPlate, plate, plated, shownPlate } from '../List/plate';
import { Label14 } from '../Typography';
import { chooseElement, type LinkOrButtonAttributes } from './chooseElement';

const { Emphasis, Surface } = ZEP.Lt;
const { Duration, Easing } = Settings;

/**
 * The background sits on `::before`, so the plate can change apart from the text. An empty label
 * is taken out of the layout, or the 16px gap would still stand beside a lone icon.
 */
const StyledButton = styled.button`
  ${Label14.M500}
  ${plated}
  display: flex;
  align-items: center;
  gap: 16px;
  padding: 8px;
  outline: none;
  color: ${Emphasis.Medium};
  --svg-icon-color: currentColor;
  transition: color ${Duration.Short} ${Easing.InOutCurve};

  &::before {
    ${plate}
    border-radius: 8px;
    background: ${Surface.Surf4};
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
    ${shownPlate}
  }
  &:active::before,
  &[data-active='true']::before {
    background: ${Surface.Surf5};
  }
  &:focus-visible::before {
    ${focusedPlate}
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

/**
 * React writes `false` into a data attribute as text, which is why the styles ask for the value
 * 'true' and not just for the attribute.
 */
const NavButton = ({ icon: Icon, active, children, ...rest }: SettingsNavButtonProps) => (
  <StyledButton as={chooseElement(rest)} {...rest} data-active={active}>
    {Icon && <Icon />}
    <span>{children}</span>
  </StyledButton>
);

/** `_styles` is for other style sheets to select. */
export const SettingsNavButton = Object.assign(NavButton, { _styles: { StyledButton } });

/*
 * Styles a tab button, its label and its counter. StyledTab joins a base with one of three looks,
 * active, inactive with a colour or inactive without, and adds the disabled look last.
 */
import styled, { css } from 'styled-components';
import { ZEP } from '../Kestova/Colors';
import { getThemeColor } from '../Theme/getThemeColor';

type TabStyleProps = {
  $active?: boolean;
  /** A colour's name in the theme, or its value. */
  $color?: string;
  $disabled?: boolean;
};

/**
 * The bar sits at -3px, which is exactly over the transparent 3px border of the button, so
 * becoming active moves nothing.
 */
const activeStyle = css<TabStyleProps>`
  pointer-events: none;

  &::after {
    content: '';
    position: absolute;
    right: 0;
    bottom: -3px;
    left: 0;
    height: 3px;
    border-radius: 6px;
    background: ${({ theme, $color = 'primary' }) => getThemeColor(theme, $color)};
  }
`;

/**
 * Keeps the colour of the base and only dims it.
 */
const inactiveColoredStyle = css`
  opacity: 0.6;

  &:is(:hover, :focus-visible) {
    opacity: 1;
  }
`;

const inactiveStyle = css`
  color: ${({ theme }) => theme.emphasisMedium};
`;

/**
 * Must stay after the other looks: at equal specificity the later colour wins.
 */
const disabledStyle = css`
  color: ${ZEP.Lt.Emphasis.Disabled};
  pointer-events: none;
`;

export const StyledTab = styled.button<TabStyleProps>`
  position: relative;
  display: inline-flex;
  align-items: center;
  box-sizing: border-box;
  min-height: 40px;
  margin: 0 24px 0 0;
  padding: 0 4px;
  border: 0;
  border-bottom: 3px solid transparent;
  background: none;
  color: ${({ theme, $color = 'primary' }) => getThemeColor(theme, $color)};
  font-size: 13px;
  cursor: pointer;
  ${({ theme }) => theme.ie11MinHeightFix}

  &:last-child {
    margin-right: 0;
  }
  .tab-error-icon {
    position: relative;
    top: 2px;
    left: 8px;
  }

  ${({ $active, $color }) => {
    if ($active) return activeStyle;
    return $color ? inactiveColoredStyle : inactiveStyle;
  }}
  ${({ $disabled }) => $disabled && disabledStyle}
`;

export const TabLabel = styled.span`
  font-weight: 600;
`;

export const TabCounter = styled.span`
  margin-left: 5px;
`;

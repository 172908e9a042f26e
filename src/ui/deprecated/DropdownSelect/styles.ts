import styled, { css } from 'styled-components';
import { Settings } from '../Kestova/Animation';
import { Secondary, ZEP } from '../Kestova/Colors';
import { E150 } from '../Kestova/Elevations';
import { focusedPlate, plate, plated, shownPlate } from '../Kestova/List/plate';
import { createTextColorCSS } from '../Kestova/Text/createTextColorCSS';
import { Label12, Label14 } from '../Kestova/Typography';
import { RowLabel } from '../VirtualSelect/rowStyles';

export { IconLeft } from '../VirtualSelect/rowStyles';

const { Buttons, Emphasis, Surface } = ZEP.Lt;
const Red = Secondary.Red.Light;
const { Duration, Easing } = Settings;

export const StyledDropdownSelect = styled.div`
  position: relative;
`;

/** The box of the trigger's arrow; the icon may be larger. */
export const StyledIcon = styled.span`
  display: flex;
  flex: none;
  align-items: center;
  justify-content: center;
  width: 13px;
  height: 13px;
  margin-left: 5px;

  svg {
    flex: none;
    margin: -4px;
  }
`;

type ButtonColors = Record<'Default' | 'Hover' | 'Pressed', { Bg: string; Label: string }>;

const ICONS = 'svg { --svg-icon-color: currentColor; }';
const MEDIUM_ICONS = `svg { --svg-icon-color: ${Emphasis.Medium}; }`;

/** Each look's three states: at rest; with the pointer or the focus; pressed or open. */
const paint = ({ Default, Hover, Pressed }: ButtonColors) => css`
  background: ${Default.Bg};
  color: ${Default.Label};

  &:hover,
  &:focus-visible {
    background: ${Hover.Bg};
    color: ${Hover.Label};
  }
  &:active,
  &.active {
    background: ${Pressed.Bg};
    color: ${Pressed.Label};
  }
`;

const { Default, Hover, Pressed } = Buttons.Secondary;
const clearBackground = { Bg: 'transparent', Label: Default.Label };

const APPEARANCES = {
  default: css`
    ${Label14.SB600}
    ${paint(Buttons.Secondary)}
    ${ICONS}
    border-radius: 5px;
    padding: 10px 16px;
  `,
  clear: css`
    ${Label14.SB600}
    ${paint(Buttons.Clear)}
    ${ICONS}
    border-radius: 5px;
    padding: 10px 16px;

    &.withIconLeft {
      padding-left: 8px;
    }
    &.withIconRight {
      padding-right: 8px;
    }
  `,
  text: css`
    ${Label12.SB600}
    ${paint({
      Default: { Bg: 'transparent', Label: Emphasis.Medium },
      Hover: { Bg: Hover.Bg, Label: Emphasis.High },
      Pressed: { Bg: Pressed.Bg, Label: Emphasis.High },
    })}
    ${MEDIUM_ICONS}
    border-radius: 4px;
    padding: 2px 6px;

    &.withIconLeft {
      padding-left: 3px;
    }
    &.withIconRight {
      padding-right: 3px;
    }
    ${StyledIcon} {
      margin: 2px;
    }
    ${StyledIcon} svg {
      width: 16px;
      height: 16px;
    }
  `,
  empty: css`
    ${Label14.SB600}
    ${paint({ Default: clearBackground, Hover: clearBackground, Pressed: clearBackground })}
    ${ICONS}
    border-radius: 4px;
    padding: 0;

    &:hover,
    &:active {
      ${MEDIUM_ICONS}
    }
    ${StyledIcon} {
      margin: 0;
    }
  `,
};

export type DropdownAppearance = keyof typeof APPEARANCES;

const JUSTIFICATIONS = { left: 'flex-start', center: 'center', right: 'flex-end' };

type LabelProps = {
  $appearance: DropdownAppearance;
  $alignment: keyof typeof JUSTIFICATIONS;
  $truncateAt?: number;
};

/** The trigger. */
export const StyledDropdownLabel = styled.button<LabelProps>`
  display: ${({ $truncateAt }) => ($truncateAt ? 'flex' : 'inline-flex')};
  align-items: center;
  justify-content: ${({ $alignment }) => JUSTIFICATIONS[$alignment]};
  max-width: ${({ $truncateAt }) => $truncateAt && `${$truncateAt}px`};
  border: 0;
  cursor: pointer;
  user-select: none;
  transition:
    background-color ${Duration.Short} ${Easing.InOutCurve},
    color ${Duration.Short} ${Easing.InOutCurve};
  ${({ $appearance }) => APPEARANCES[$appearance] ?? APPEARANCES.default}
`;

export const StyledDropdownLabelText = styled.span<{ $isTruncated: boolean }>`
  display: flex;
  align-items: center;
  min-width: 0;

  ${({ $isTruncated }) =>
    $isTruncated &&
    `
      > :last-child {
        overflow: hidden;
        text-overflow: ellipsis;
        white-space: nowrap;
      }
      > svg {
        flex: none;
      }
    `}
`;

const PLACES = {
  'top-left': 'right: 0; bottom: 100%;',
  bottom: 'top: 100%; left: 0;',
  'bottom-left': 'top: 100%; right: 0;',
};

export type DropdownAlign = keyof typeof PLACES;

type OptionsProps = { $align?: DropdownAlign; $distance: number; $minWidth?: number };

export const StyledDropdownOptions = styled.div<OptionsProps>`
  ${E150}
  position: absolute;
  z-index: 1000003;
  ${({ $align }) => $align && PLACES[$align]}
  display: flex;
  flex-direction: column;
  box-sizing: border-box;
  min-width: ${({ $minWidth }) => $minWidth && `${$minWidth}px`};
  margin-top: ${({ $align, $distance }) => $align === 'bottom-left' && `${$distance}px`};
  border-radius: 6px;
  padding: 6px;
  /* Its edge where high contrast takes away the shadow. */
  outline: 1px solid transparent;
  background: ${Emphasis.White};
  white-space: nowrap;
  transition: ${Duration.Short} ${Easing.InOutBounce};
  transition-property: transform, opacity;
`;

/** Above the row's highlight. */
export const StyledDropdownOptionContent = styled.div`
  position: relative;
  display: flex;
  align-items: center;
  justify-content: space-between;
  width: 100%;

  svg {
    transition: ${Duration.Short} ${Easing.InOutBounce};
    transition-property: transform, opacity;
  }
`;

const ROW_COLORS = {
  mirl: css`
    --row-color: ${Emphasis.Medium};
    --row-layer: ${Surface.Surf4};

    &:hover,
    &:focus-visible {
      --row-color: ${Emphasis.High};
    }
    &:active {
      --row-color: ${Emphasis.High};
      --row-layer: ${Surface.Surf6};
    }
    &.selected-value {
      --row-color: ${Emphasis.Primary};
    }
  `,
  danger: css`
    --row-color: ${Red[9]};
    --row-layer: ${Red[4]};

    &:active {
      --row-color: ${Red[11]};
      --row-layer: ${Red[6]};
    }
  `,
};

type OptionProps = { $appearance: keyof typeof ROW_COLORS; $iconColor?: string };

const getIconColor = ({ $appearance, $iconColor }: OptionProps) =>
  $iconColor ?? ($appearance === 'danger' ? 'var(--row-color)' : Emphasis.Medium);

export const StyledDropdownOption = styled.div<OptionProps>`
  ${Label14.M500}
  ${({ theme }) => theme.ie11MinHeightFix}
  ${({ $appearance }) => ROW_COLORS[$appearance]}
  ${plated}
  border-radius: 6px;
  outline: none;
  background: transparent;
  cursor: pointer;

  & + & {
    margin-top: 4px;
  }

  &::before {
    ${plate}
    background: var(--row-layer);
  }
  &:hover::before {
    ${shownPlate}
  }
  &:focus-visible::before {
    ${focusedPlate}
  }
  &[aria-disabled='true'] {
    cursor: default;

    &::before {
      opacity: 0;
    }
  }

  && ${RowLabel}:not([aria-disabled='true']) {
    color: var(--row-color);

    svg {
      ${(props) => createTextColorCSS(getIconColor(props))}
      --svg-icon-color: ${getIconColor};
    }
  }

  a {
    display: flex;
    flex: 1;
    align-items: center;
    justify-content: center;
    box-sizing: content-box;
    width: 100%;
    min-height: 40px;
    margin: 0 -15px;
    padding: 0 15px;
    color: ${({ theme }) => theme.charcoalGrey};
  }
`;

export const IconRight = styled.span`
  display: flex;
  margin-left: auto;
`;

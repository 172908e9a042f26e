import styled, { css } from 'styled-components';
import { Settings } from '../Kestova/Animation';
import { ZEP } from '../Kestova/Colors';
import { createTextColorCSS } from '../Kestova/Text/createTextColorCSS';
import { Label12, Label14, Label16 } from '../Kestova/Typography';

const { Buttons, Emphasis } = ZEP.Lt;

type StateColors = { Bg: string; Label?: string; Stroke?: string };
type State = 'Default' | 'Hover' | 'Pressed' | 'Disabled';

const APPEARANCES = {
  primary: Buttons.Primary,
  secondary: Buttons.Secondary,
  'secondary-dark': Buttons.SecondaryDark,
  tertiary: Buttons.Tertiary,
  clear: Buttons.Clear,
  ghost: Buttons.Ghost,
  danger: Buttons.Danger,
} satisfies Record<string, Record<State, StateColors>>;

/** In pixels: `side` before and after all that the button holds, `gap` between its parts. */
const SIZES = {
  small: { type: Label12.SB600, height: 32, side: 12, gap: 4, icon: 16 },
  medium: { type: Label14.SB600, height: 40, side: 16, gap: 6, icon: 20 },
  large: { type: Label16.SB600, height: 44, side: 18, gap: 6, icon: 24 },
};

export type ButtonAppearance = keyof typeof APPEARANCES;
export type ButtonSize = keyof typeof SIZES;

/** A box for an icon or for the text at the right, which is lighter than the label. */
export const IconContainer = styled.span.withConfig({
  shouldForwardProp: (name) => name !== 'isRight',
})<{ isRight?: boolean }>`
  ${createTextColorCSS('currentColor')}
  display: inline-flex;
  flex: none;
  align-items: center;
  font-weight: ${({ isRight }) => isRight && 400};
`;

export const SpinnerContainer = styled(IconContainer)`
  svg {
    animation: rotate 0.6s linear infinite;
  }
  path {
    stroke: currentColor;
  }
`;

const paint = ({ Bg, Label = Emphasis.White, Stroke = 'transparent' }: StateColors) => `
  --button-line: inset 0 0 0 1px ${Stroke};
  background-color: ${Bg};
  color: ${Label};
`;

/**
 * The loader's icon takes its room from the sides, so that the button stays as wide as it was and,
 * where there is room enough, the label stays where it was.
 */
const makeRoomForLoader = ({ side, gap }: { side: number; gap: number }) => css`
  padding: 0;

  &::before {
    content: '';
    flex: 1 1 0;
  }
  > .loader {
    flex: 1 1 0;
    justify-content: flex-end;
    width: 0;
    min-width: ${2 * (side - gap)}px;

    &::after {
      content: '';
      flex: 0 99 12px;
      min-width: ${gap}px;
    }
  }
`;

type StyleProps = {
  $appearance: ButtonAppearance;
  $size: ButtonSize;
  /** Clicks do nothing, so the pointer changes nothing. */
  $isBusy: boolean;
  /** The loader's icon stands where nothing stood before. */
  $makesRoom: boolean;
  $minWidth?: number | string;
};

export const StyledButton = styled.button<StyleProps>`
  ${({ $size }) => SIZES[$size].type}
  ${({ $appearance }) => paint(APPEARANCES[$appearance].Default)}
  box-sizing: border-box;
  display: inline-flex;
  align-items: center;
  justify-content: center;
  gap: ${({ $size }) => SIZES[$size].gap}px;
  min-width: ${({ $minWidth }) => (typeof $minWidth === 'number' ? `${$minWidth}px` : $minWidth)};
  height: ${({ $size }) => SIZES[$size].height}px;
  padding: 0 ${({ $size }) => SIZES[$size].side}px;
  border-radius: 5px;
  box-shadow: var(--button-line);
  /* Its edge where high contrast takes away the ground and the line. */
  outline: 1px solid transparent;
  outline-offset: -1px;
  text-decoration: none;
  white-space: nowrap;
  cursor: ${({ $isBusy }) => ($isBusy ? 'default' : 'pointer')};
  transition: ${Settings.Duration.Short} ${Settings.Easing.InOutCurve};
  transition-property: background-color, color;

  ${({ $isBusy, $appearance }) =>
    !$isBusy &&
    css`
      &:hover {
        ${paint(APPEARANCES[$appearance].Hover)}
      }
      &:active {
        ${paint(APPEARANCES[$appearance].Pressed)}
      }
    `}
  &.active {
    ${({ $appearance }) => paint(APPEARANCES[$appearance].Pressed)}
  }
  &[disabled] {
    ${({ $appearance }) => paint(APPEARANCES[$appearance].Disabled)}
    cursor: not-allowed;
  }
  /* Drawn as a label, it holds what takes the focus. */
  &:focus-visible,
  &:has(:focus-visible) {
    outline: 2px solid ${Emphasis.Primary};
    outline-offset: 2px;
    box-shadow:
      0 0 0 2px ${Emphasis.White},
      var(--button-line);
  }

  > span:empty {
    display: none;
  }
  /* An icon that comes in its natural size is fitted to the label. */
  ${IconContainer} svg[width='24'] {
    width: ${({ $size }) => SIZES[$size].icon}px;
    height: ${({ $size }) => SIZES[$size].icon}px;
  }
  > .loader {
    justify-content: center;
    width: ${({ $size }) => SIZES[$size].icon}px;

    svg {
      flex: 0 1 20px;
      min-width: 0;
      height: auto;
      aspect-ratio: 1;
    }
  }
  ${({ $makesRoom, $size }) => $makesRoom && makeRoomForLoader(SIZES[$size])}
`;

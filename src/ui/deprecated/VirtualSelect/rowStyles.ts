/*
 * Styled parts of an option's row: the row itself, its text and its icons. `RowLabel` has its
 * background on a `::before` layer, and its props add rules for each state. Among rules of equal
 * weight the later one wins, so the order of the states counts: a row with a description that is
 * both selected and highlighted ends up with `Mirl[5]`, not `Mirl[4]`.
 */
import styled, { css } from 'styled-components';
import { Settings } from '../Kestova/Animation';
import { Radix, ZEP } from '../Kestova/Colors';
import { plate, plated, shownPlate } from '../Kestova/List/plate';
import { createTextColorCSS } from '../Kestova/Text/createTextColorCSS';
import { Label14, Label16 } from '../Kestova/Typography';

const { Emphasis, Surface } = ZEP.Lt;
const { Mirl } = Radix.Primary;
const { Duration, Easing } = Settings;

/**
 * The `$` keeps styled-components from passing these props on to the DOM element.
 */
type RowLabelProps = {
  $isLarge: boolean;
  $isHighlighted: boolean;
  $isSelected: boolean;
  $isDisabled: boolean;
  $hasDescription: boolean;
};

/**
 * Without `layer` only the text colour is set, and the background of the `::before` layer stays
 * what earlier rules made it.
 */
const paint = (text: string, layer?: string) => css`
  ${createTextColorCSS(text)}
  ${layer && `&::before { background: ${layer}; }`}
`;

/**
 * Kept apart from `paint`, as a row may take colours without it: a disabled row that isn't
 * selected never gets this rule.
 */
const shownLayer = css`
  &::before {
    ${shownPlate}
  }
`;

/** The row of one option; the highlight lies behind what it holds. */
export const RowLabel = styled.div<RowLabelProps>`
  ${({ $isLarge }) => ($isLarge ? Label16.R400 : Label14.M500)}
  ${createTextColorCSS(Emphasis.Medium)}
  ${plated}
  display: flex;
  align-items: center;
  box-sizing: border-box;
  width: 100%;
  min-height: 44px;
  border-radius: 6px;
  padding: 10px 12px;
  white-space: pre;
  cursor: pointer;

  &,
  svg * {
    transition: ${Duration.Short} ${Easing.InOutCurve};
    transition-property: color, fill, stroke;
  }

  &::before {
    ${plate}
    background: ${Surface.Surf4};
    transform: scale(0.95, 0.9);
  }

  ${({ $isHighlighted, $isDisabled }) => $isHighlighted && !$isDisabled && [paint(Emphasis.High), shownLayer]}
  ${({ $isDisabled }) => $isDisabled && [paint(Emphasis.Disabled), 'pointer-events: none;']}

  ${({ $hasDescription, $isSelected, $isHighlighted, $isDisabled }) =>
    $hasDescription && [
      $isSelected && [paint(Emphasis.Medium, Mirl[4]), shownLayer],
      $isHighlighted && paint(Emphasis.High, Mirl[5]),
      $isDisabled && paint(Emphasis.Disabled, Mirl[5]),
      css`
        &:active {
          ${paint(Emphasis.High, Mirl[7])}
        }
      `,
    ]}
`;

/** Leaves the row's right end in view, however long it is. */
export const RowText = styled.span`
  overflow: hidden;
  text-overflow: ellipsis;
`;

/**
 * In a flex row the auto margin takes up the free width, which pushes the icon to the right end.
 */
export const RowIconRight = styled.div`
  display: flex;
  align-items: center;
  max-height: 24px;
  margin-left: auto;
`;

/** Takes back what other styles do to the icons of a row. */
export const IconLeft = styled.span`
  display: flex;
  flex: none;
  align-items: center;

  svg {
    margin-left: 0;
    opacity: 1;
    transform: none;
  }
`;

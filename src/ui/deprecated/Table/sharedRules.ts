/*
 * Holds the rules that the table's styled parts mix in, so that header, rows and links look alike.
 */
import { css } from 'styled-components';
import { ZEP } from '../Kestova/Colors';
import { createTextColorCSS } from '../Kestova/Text/createTextColorCSS';
import { Label13 } from '../Kestova/Typography';
import { respondTo } from '../Theme/media';

const { Disabled, High, Medium } = ZEP.Lt.Emphasis;

/** Keeps props that only steer the look out of the page. */
export const keepOffPage = (...names: string[]) => ({
  // The styles still receive a prop named here: `keepOffPage('color')` stops the attribute, while
  // the rule can go on reading `color`.
  shouldForwardProp: (name: string) => !names.includes(name),
});

/**
 * Sets no offset, and without one nothing sticks: whoever mixes this in must add its own, such as
 * `top: 0`.
 */
export const sticky = `
  position: sticky;
  z-index: 2;
`;

/**
 * The padding is `!important`, so a part that wants another one on small screens must mark its own
 * so too and put it later.
 */
export const narrowFlex = respondTo('small')(`
  left: 0;
  align-items: flex-start;
  justify-content: safe center;
  width: 100%;
  padding: 0 20px !important;
`);

export const highEmphasis = css`
  ${({ theme }) => createTextColorCSS(theme.emphasisHigh)}
`;

export const cell = css`
  display: flex;
  align-items: center;
  box-sizing: border-box;
  width: 20%;
  height: 100%;
  margin-right: 15px;
  padding-left: 6px;
  overflow: hidden;
  color: ${({ theme }) => theme.emphasisMedium};
  font-weight: 400;
  font-size: 14px;
  line-height: 14px;
  letter-spacing: -0.2px;
  text-align: left;
  text-overflow: ellipsis;
  white-space: nowrap;
  ${respondTo('small')('width: 100% !important;')}
`;

export type TextLook = { $primary?: boolean; disabled?: boolean; ellipsis?: boolean };

/**
 * `$primary` needs no entry, since styled-components itself drops props that begin with `$`.
 */
export const TEXT_LOOK_PROPS = ['disabled', 'ellipsis'];

/**
 * `disabled` wins over `$primary` for the text colour only; weight and icon colour still follow
 * `$primary`. The ellipsis is on unless `false` is passed.
 */
export const textLook = css<TextLook>`
  ${({ $primary }) => ($primary ? Label13.M500 : Label13.R400)}
  ${({ ellipsis = true }) => ellipsis && 'overflow: hidden; text-overflow: ellipsis;'}
  --svg-icon-color: ${({ $primary }) => ($primary ? High : Medium)};
  color: ${({ $primary, disabled }) => {
    if (disabled) return Disabled;
    return $primary ? High : Medium;
  }};
`;

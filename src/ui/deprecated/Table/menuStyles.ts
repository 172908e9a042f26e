import styled from 'styled-components';
import { Primary, ZEP } from '../Kestova/Colors';
import { createTextColorCSS } from '../Kestova/Text/createTextColorCSS';
import { TextL } from '../Kestova/Typography';
import { respondTo } from '../Theme/media';

const { Light } = Primary.Zorl;

/**
 * The theme is read outside `respondTo`, because the rules inside are a plain template string,
 * where a nested function would be printed as its source.
 */
export const Action = styled.div`
  display: flex;
  align-items: center;
  cursor: pointer;

  [data-radix-popper-content-wrapper] {
    margin: 50px 0 0 40px;
  }
  ${({ theme }) =>
    respondTo('small')(`
      width: 100%;
      height: 44px;
      border-bottom: 1px solid ${theme.grey};
      padding: 0 20px;

      &:last-child {
        border-bottom: 0;
      }
    `)}
`;

/**
 * The line turns solid when the text itself has the focus or when an element around it does, so a
 * focusable wrapper needs no style of its own.
 */
export const ActionLink = styled.span`
  ${TextL.M500}
  display: flex;
  align-items: center;
  min-height: 28px;
  border: 0;
  border-bottom: 1px dashed;
  outline: none;
  padding: 0;
  white-space: nowrap;
  ${createTextColorCSS(ZEP.Lt.Emphasis.Primary)}

  &:hover {
    ${createTextColorCSS(Light[11])}
  }
  &:active {
    ${createTextColorCSS(Light[12])}
  }
  /* The focus shows in the line, since the outline is left out. */
  &:focus-visible,
  :focus-visible & {
    border-bottom-style: solid;
  }
`;

export const Label = styled.span`
  margin-right: 4px;
  color: ${({ theme }) => theme.blueGrey};
`;

export const Value = styled.span``;

export const OptionsContainer = styled.div`
  display: flex;
`;

/** One column of checkboxes. */
export const Options = styled.div`
  display: flex;
  flex-direction: column;
  gap: 10px;
  width: 175px;
`;

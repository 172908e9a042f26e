import { Link } from 'react-router';
import styled from 'styled-components';
import { ZEP } from '../Kestova/Colors';
import { createTextColorCSS } from '../Kestova/Text/createTextColorCSS';
import { respondTo } from '../Theme/media';
import { keepOffPage, TEXT_LOOK_PROPS, type TextLook, textLook } from './sharedRules';

const { Disabled, Medium } = ZEP.Lt.Emphasis;

export const EmptyCell = styled.span.withConfig(keepOffPage('disabled'))<{ disabled?: boolean }>`
  color: ${({ disabled }) => (disabled ? Disabled : Medium)};
`;

export const Text = styled.span.withConfig(keepOffPage(...TEXT_LOOK_PROPS))<TextLook>`
  ${textLook}
  white-space: nowrap;
`;

export const HoverLink = styled(Link).withConfig(keepOffPage(...TEXT_LOOK_PROPS))<TextLook>`
  display: inline-flex;
  align-items: center;
  padding-top: 1px;
  ${textLook}

  &:hover,
  &:focus-visible {
    margin-bottom: -1px;
    border-bottom: 1px solid currentColor;
  }
`;

/** Shows while the pointer or the focus is in its row. */
export const HoverLinks = styled.div`
  display: flex;
  border-radius: 8px;
  padding: 2px;
  background: ${({ theme }) => theme.mirlLight6};
  ${respondTo('small')(`
    position: absolute;
    right: 20px;
    bottom: 15px;
    height: 24px;
    transform: none;
  `)}
`;

export const HoverLinkIcon = styled.div`
  display: flex;
  align-items: center;
  justify-content: center;
  width: 28px;
  height: 28px;
  font-weight: normal;
  font-size: 14px;
  line-height: normal;
  cursor: pointer;

  ${({ theme }) => createTextColorCSS(theme.emphasisMedium)}
  &,
  a {
    color: ${({ theme }) => theme.blueGrey};
  }
  a {
    display: flex;
    align-items: center;
  }

  &.disabled,
  &.disabled a {
    ${({ theme }) => createTextColorCSS(theme.emphasisLow)}
    cursor: not-allowed;
  }
  &:not(.disabled):is(:hover, :focus-within) {
    border-radius: 6px;
    background: ${({ theme }) => theme.mirlLight7};
    ${({ theme }) => createTextColorCSS(theme.emphasisHigh)}
  }

  /* There is room for the words in narrow windows alone; they name the link in all. */
  .mobile {
    position: absolute;
    width: 1px;
    height: 1px;
    overflow: hidden;
    clip-path: inset(50%);
  }
  ${respondTo('small')(`
    &.project,
    &.schedule {
      width: 85px;
      height: auto;
      border-right: 0;

      .mobile {
        position: static;
        width: auto;
        height: auto;
        clip-path: none;
      }
    }
  `)}
`;

export const ActionsGroup = styled.div`
  display: flex;
  align-items: center;
  justify-content: center;
`;

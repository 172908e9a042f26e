import styled, { css } from 'styled-components';
import {
  firstTextElement,
  otherTextElement,
} from '@/common/components/Schedule/Cell/MainCell/Item/entityItem.css';
import { getBorderRadius } from '@/common/components/Schedule/Cell/MainCell/Item/helpers/getBorderRadius';
import { ownProps } from '@/common/components/Schedule/styles/layout';
import { getDiagonalStripeGradient } from '@/libs/web/getDiagonalStripeGradient';

/** Of the box inside its layer. */
export const Z_INDEX = 2;

type LogWrapperProps = { hours?: number | null };

const getLogWrapperPlace = ({ hours }: LogWrapperProps) => `
  bottom: ${hours != null && hours <= 0.5 ? 1 : 4}px;
  height: ${hours === 0.75 ? '100%' : '24px'};
`;

export const StyledLogWrapperMixin = css<LogWrapperProps>`
  position: absolute;
  right: 3px;
  ${getLogWrapperPlace}
  display: flex;
  flex-direction: row;
  align-items: flex-end;
  padding-left: 5px;
  font-weight: 500;
`;

/** What can be done with a card. */
export const LogButtonsWrapper = styled.div.withConfig(ownProps('hours'))<LogWrapperProps>`
  ${StyledLogWrapperMixin}
`;

type Ends = { rounded?: boolean; isStart?: boolean; isEnd?: boolean };

const shownButtons = css`
  ${LogButtonsWrapper} {
    opacity: 1;
    pointer-events: auto;
  }
`;

export const Box = styled.div.withConfig(ownProps('rounded', 'isStart', 'isEnd'))<Ends>`
  --svg-icon-color: var(--fg-color);
  position: absolute;
  top: 0;
  left: 0;
  z-index: ${Z_INDEX};
  box-sizing: border-box;
  width: 100%;
  height: 100%;
  overflow: hidden;
  padding: 6px 8px 8px;
  border-radius: ${({ rounded, isStart, isEnd }) =>
    getBorderRadius(rounded && isStart, rounded && isEnd)};
  font-size: 13px;
  transition: opacity 0.12s ease;

  /* Still there for the keyboard, but not for a tap on the card. */
  ${LogButtonsWrapper} {
    opacity: 0;
    pointer-events: none;
  }
  &:hover {
    ${shownButtons}
  }
  &:has(:focus-visible) {
    ${shownButtons}
  }
`;

/** Of a card that the filters leave out. */
export const GhostBox = styled(Box)`
  background: ${getDiagonalStripeGradient('#e6e6e6', 45)} 0 0 / 7px 7px;
`;

export const IconsContainerWrapper = styled.div`
  position: absolute;
  top: 6px;
  right: 6px;
  z-index: 1;
  border-radius: 2px;
`;

export const BoxInner = styled.div.withConfig(ownProps('numRows'))<{ numRows: number }>`
  display: flex;
  flex-wrap: nowrap;
  box-sizing: border-box;
  height: 100%;
  overflow: hidden;
  line-height: 15px;
  white-space: nowrap;
  ${({ numRows }) => numRows > 0 && 'flex-direction: column; padding-top: 1px;'}

  svg:not(:last-child) {
    box-sizing: content-box;
    padding-right: 4px;
  }
  .${firstTextElement}, .${otherTextElement} {
    overflow: hidden;
    text-overflow: ellipsis;
  }
  /* A name that runs under the icons fades out there. */
  &:has(${IconsContainerWrapper}) .${firstTextElement} {
    text-overflow: clip;
  }
`;

export const IconsContainer = styled.div`
  display: flex;
  padding-top: 2px;
  padding-left: 3px;
`;

export const RightSide = styled.div.withConfig(ownProps('background'))<{ background?: string }>`
  ${IconsContainer} {
    border-radius: inherit;
    background: ${({ background }) => background};
    /* A shadow without a colour is black. */
    box-shadow: -6px 0 6px ${({ background = 'transparent' }) => background};
  }
`;

export const HourElement = styled.div`
  position: absolute;
  bottom: 4px;
  left: 8px;
  z-index: 2;
  border-radius: 2px;
  font-size: 12px;
  font-variant-numeric: tabular-nums;

  svg {
    vertical-align: -3px;
  }
`;

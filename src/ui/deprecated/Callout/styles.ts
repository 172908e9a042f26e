import styled from 'styled-components';
import { Settings } from '../Kestova/Animation';
import { Core, Radix, ZEP } from '../Kestova/Colors';
import { TextS14, TextXXL } from '../Kestova/Typography';
import TooltipNotification from '../TooltipNotification';
import type { Position } from '../TooltipNotification/getPlacement';

const { DefaultOut, OutBounce } = Settings.Easing;
const { Low, Medium, Primary } = ZEP.Lt.Emphasis;

/** Away from the anchor. */
const SLIDES = {
  top: 'translateY(-10%)',
  right: 'translateX(10%)',
  bottom: 'translateY(10%)',
  left: 'translateX(-10%)',
};

export const StyledTooltipNotification = styled(TooltipNotification)<{ $slidesFrom?: Position }>`
  --slide: ${({ $slidesFrom }) => ($slidesFrom ? SLIDES[$slidesFrom] : 'none')};
  position: absolute;
  z-index: 2002;

  &.appear,
  &.enter {
    opacity: 0;
    transform: var(--slide);
  }
  &.appear-active,
  &.enter-active {
    opacity: 1;
    transform: none;
    transition:
      opacity 0.25s ${DefaultOut} 0.45s,
      transform 0.35s ${OutBounce} 0.45s;
  }
  &.exit {
    opacity: 1;
    transform: none;
  }
  &.exit-active {
    opacity: 0;
    transform: var(--slide);
    pointer-events: none;
    transition:
      opacity 0.15s ${DefaultOut},
      transform 0.15s ${DefaultOut};
  }
`;

export const StyledTooltipContent = styled.div`
  position: relative;
  display: flex;
  flex-direction: row;
  padding: 16px 24px;
  color: ${Radix.Primary.Zorl[11]};
  ${TextS14.M500}

  a {
    display: block;
    color: ${Primary};
    font-weight: 600;
    text-decoration: underline;
  }
`;

export const StyledTooltipTitle = styled.div`
  margin-top: 8px;
  padding-bottom: 8px;
  color: ${Core.Text.Zorl};
  ${TextXXL.SB600}
  font-family: Lexend, Inter, sans-serif;
  line-height: 30px;
`;

export const StyledTooltipPararaph = styled.p`
  margin: 0 0 10px;
  color: ${Medium};
  ${TextS14.R400}
`;

export const StyledTooltipClose = styled.button`
  --svg-icon-color: ${Medium};
  position: absolute;
  top: 8px;
  right: 8px;
  display: flex;
  padding: 0;
  border: 0;
  border-radius: 4px;
  background: none;
  cursor: pointer;

  &:hover {
    --svg-icon-color: ${Low};
  }
`;

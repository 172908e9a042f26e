import styled, { css, keyframes } from 'styled-components';
import { E400 } from '../Kestova/Elevations';

/** Matches the side panel's movement. */
export const MODAL_OFFSET_TRANSITION = {
  duration: 200,
  easing: 'cubic-bezier(0.86, 0, 0.07, 1)',
};

const fadeIn = keyframes`
  from {
    opacity: 0;
  }
`;

const growIn = keyframes`
  from {
    opacity: 0;
    transform: scale(0.95);
  }
`;

export const StyledModal = styled.div`
  position: fixed;
  inset: 0;
  outline: 0;

  &,
  & * {
    box-sizing: border-box;
  }
  & * {
    ${({ theme }) => theme.antialias}
  }
`;

export const StyledModalBg = styled.div<{ $noBgTransition?: boolean }>`
  position: fixed;
  inset: 0;
  z-index: -1;
  background: rgba(243, 242, 245, 0.4);
  touch-action: none;
  -webkit-tap-highlight-color: transparent;
  will-change: opacity;
  animation: ${({ $noBgTransition }) =>
    !$noBgTransition &&
    css`
      ${fadeIn} 100ms ease-out both
    `};
`;

export const StyledModalScrollingContainer = styled.div<{ $center: boolean }>`
  height: 100%;
  overflow-x: hidden;
  overflow-y: scroll;
  /* A bar would push the dialog out of the middle of a small window. */
  scrollbar-width: none;

  ${({ $center }) =>
    $center &&
    css`
      display: flex;
      flex-direction: row;
      /* Safe: the top of a dialog that is taller than the window can be scrolled to. */
      align-items: safe center;
    `}
`;

const dialogBackground = css`
  --dialog-bg-color: #fff;
  border-radius: 16px;
  background-color: var(--dialog-bg-color);
`;

type DialogProps = {
  $fitContent: boolean;
  /** A number is in pixels. */
  $width: number | string;
  $marginTop: number;
  $noAnimation: boolean;
  $hasBackground: boolean;
};

const getWidthStyle = ({ $fitContent, $width }: DialogProps) => {
  if ($fitContent) return 'width: fit-content;';
  if (typeof $width === 'string') return `width: 100%; max-width: ${$width};`;
  return css`
    width: 100%;
    max-width: ${$width}px;

    @media (max-width: ${$width}px) {
      margin: 0;
      border-radius: 0;
    }
  `;
};

export const StyledModalDialog = styled.div<DialogProps>`
  ${({ $hasBackground }) => $hasBackground && dialogBackground}
  ${E400}
  position: relative;
  display: flex;
  flex-direction: column;
  margin: ${({ $marginTop }) => $marginTop}px auto;
  border-radius: 16px;
  /* Its edge where high contrast takes away the shadow. */
  outline: 1px solid transparent;
  color: ${({ theme }) => theme.charcoalGrey};
  will-change: opacity, transform;
  transition: translate ${MODAL_OFFSET_TRANSITION.duration}ms ${MODAL_OFFSET_TRANSITION.easing};
  animation: ${({ $noAnimation }) =>
    !$noAnimation &&
    css`
      ${growIn} 200ms ease-out both
    `};
  ${getWidthStyle}
`;

export const StyledModalMotionWrapper = styled.div`
  ${dialogBackground}
`;

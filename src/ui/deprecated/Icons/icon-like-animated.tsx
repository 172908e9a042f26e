/*
 * Draws a thumb up whose rays fade in from left to right by CSS alone. The styled frame gives its
 * descendants a shared timing, and three id rules then assign each ray its own keyframes.
 */
import styled, { keyframes } from 'styled-components';
import { SvgFrame } from './SvgFrame';

/**
 * Over the 2s run this ray stays hidden until 0.5s and is fully shown at 1s.
 */
const showLeft = keyframes`
  0%, 25% { opacity: 0; }
  50%, 100% { opacity: 1; }
`;
/**
 * Starts as the left ray finishes: hidden until 1s, full at 1.5s.
 */
const showMiddle = keyframes`
  0%, 50% { opacity: 0; }
  75%, 100% { opacity: 1; }
`;
/**
 * Hidden until 1.5s and full at 2s, when the run ends.
 */
const showRight = keyframes`
  0%, 50%, 75% { opacity: 0; }
  100% { opacity: 1; }
`;

/**
 * The ids tie these rules to the shapes in the markup, so an id must change in both places or its
 * style is lost. Fill mode both holds the last keyframe, which keeps the rays visible after the
 * run. The width must be a bare number, since px is appended: 81 gives 81px.
 */
const Drawing = styled(SvgFrame)`
  width: ${({ width }) => width}px;

  * {
    animation-duration: 2s;
    animation-timing-function: cubic-bezier(0, 0, 1, 1);
    animation-fill-mode: both;
  }
  #el_8AlwyAHlW5 {
    stroke: none;
    stroke-width: 1;
    fill: none;
  }
  #el_a1Y8hsO19G {
    transform: translate(28px, 0);
    fill: #acd5f0;
  }
  #el_2LAEG8WMuA {
    animation-name: ${showLeft};
  }
  #el_rQKO6N6LiC {
    animation-name: ${showMiddle};
  }
  #el_lTPU3GuFI7 {
    animation-name: ${showRight};
  }
`;

interface LikeAnimatedProps {
  /** In pixels. */
  width?: number;
}

/** A thumb up; three rays appear above it, one after another, once. */
export default function LikeAnimated({ width = 81 }: LikeAnimatedProps) {
  // The height stays 90 for any width, so only the default of 81 matches the viewBox's
  // proportions. The left ray comes last in the markup; its keyframes, not its position, make it
  // appear first.
  return (
    <Drawing id="el_QZdH5F4nP" width={width} height={90} viewBox="0 0 81 90">
      <g id="el_8AlwyAHlW5" fillRule="evenodd">
        <g id="el_yOO0QVhzLD">
          <path
            id="el_UJJgU5mQUO"
            d="M33.77 52.98L36.66 39.53A7 7 0 0 1 50.34 42.47L48.73 50H68A4.5 4.5 0 0 1 70.49 58.25H56A.75 .75 0 0 0 56 59.75H71.99A4.5 4.5 0 0 1 71.99 67.25H56A.75 .75 0 0 0 56 68.75H69.99A4.5 4.5 0 0 1 69.99 76.25H56A.75 .75 0 0 0 56 77.75H66.99A4.5 4.5 0 0 1 64.5 86H40A8 8 0 0 1 33.76 83H14A2 2 0 0 1 12 81V56A2 2 0 0 1 14 54H33.07A8 8 0 0 1 33.77 52.98z"
            fill="#ffd0d4"
          />
          <g id="el_a1Y8hsO19G" fillRule="nonzero">
            <path id="el_rQKO6N6LiC" d="M12 10V20A2 2 0 0 0 16 20V10A2 2 0 0 0 12 10z" />
            <path
              id="el_lTPU3GuFI7"
              d="M27.27 13.55L21.54 21.75A2 2 0 0 0 24.82 24.04L30.55 15.85A2 2 0 0 0 27.27 13.55z"
            />
            <path
              id="el_2LAEG8WMuA"
              d="M-2.55 15.85L3.18 24.04A2 2 0 0 0 6.46 21.75L.73 13.55A2 2 0 0 0-2.55 15.85z"
            />
          </g>
          <path id="el_OBp4zzzXWG" d="M3 51h14v36H3z" fill="#038ede" />
        </g>
      </g>
    </Drawing>
  );
}

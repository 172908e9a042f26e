/*
 * Draws the Google letter from four coloured pieces of a ring around 12,12, with outer radius 11
 * and inner radius 6.6. Neighbouring pieces share corner points such as 2.26,6.9, so moving one
 * means moving the next.
 */
import { SvgFrame } from './SvgFrame';

/**
 * The group finds its 24 by 24 clip rectangle by id, so the two strings must stay the same.
 */
export default function Google() {
  return (
    <SvgFrame size={24} fill="none">
      <g clipPath="url(#clip0_1027_1528)">
        <path
          d="M12 9.95h10.8a11 11 0 0 1-3.64 10.4l-3.56-2.76a6.6 6.6 0 0 0 2.7-3.36H12z"
          fill="#4285F4"
        />
        <path
          d="M19.16 20.35A11 11 0 0 1 2.26 17.1l3.68-2.85a6.6 6.6 0 0 0 9.66 3.34z"
          fill="#34A853"
        />
        <path d="M2.26 17.1a11 11 0 0 1 0-10.2l3.68 2.85a6.6 6.6 0 0 0 0 4.5z" fill="#FBBC04" />
        <path d="M2.26 6.9a11 11 0 0 1 17.2-2.95L16.3 7a6.6 6.6 0 0 0-10.36 2.75z" fill="#EA4335" />
      </g>
      <defs>
        <clipPath id="clip0_1027_1528">
          <rect width="24" height="24" fill="white" />
        </clipPath>
      </defs>
    </SvgFrame>
  );
}

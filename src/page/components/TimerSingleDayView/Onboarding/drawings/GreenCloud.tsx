import { useId } from 'react';

const CLOUD =
  'M33 131C13 133-1 118 5 100-5 84 5 62 25 62 23 37 49 21 71 32 83 8 121 3 136 25 158 15 183 30 183 55 203 59 211 85 197 101 203 121 184 137 165 130 154 145 126 147 114 135 101 149 72 149 62 135 54 141 41 139 33 131z';

const GRAIN = '#4FA596';

/** The ground of every drawing, 205 wide and 152 high, `top` below the drawing's upper edge. */
export const GreenCloud = ({ top }: { top: number }) => {
  const grain = useId();
  return (
    <g transform={`translate(0 ${top})`} opacity="0.35">
      <pattern id={grain} width="6" height="6" patternUnits="userSpaceOnUse">
        <circle cx="1.5" cy="1.5" r="0.9" fill={GRAIN} />
        <circle cx="4.5" cy="4.5" r="0.9" fill={GRAIN} />
      </pattern>
      <path d={CLOUD} fill="#BDE3DA" />
      <path d={CLOUD} fill={`url(#${grain})`} />
    </g>
  );
};

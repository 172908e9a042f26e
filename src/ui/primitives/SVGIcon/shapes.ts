import type { SVGProps } from 'react';

export type IconShape = SVGProps<SVGPathElement>;

/** A path drawn as the icons' lines are: 1.5 units wide, with round ends and joints. */
/* @__NO_SIDE_EFFECTS__ */
export function line(d: string, paint?: IconShape): IconShape {
  return {
    d,
    stroke: '#000',
    strokeWidth: 1.5,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
    ...paint,
  };
}

/** A filled path; an outline within another one is a hole. */
/* @__NO_SIDE_EFFECTS__ */
export function solid(d: string, paint?: IconShape): IconShape {
  return { d, fill: '#000', fillRule: 'evenodd', ...paint };
}

/*
 * Draws a pair of chevrons in a large and a small size, along a path that the caller supplies.
 */
import { SvgFrame } from './SvgFrame';

/** Two chevrons above each other, towards each other or apart. */
export const FoldingMark = ({ d }: { d: string }) => (
  <SvgFrame size={24}>
    <g fill="none" fillRule="evenodd">
      <path d={d} stroke="#868D92" strokeWidth="1.5" />
    </g>
  </SvgFrame>
);

/**
 * The path is moved by one unit, so a point at 0 0 lands at 1 1 and its stroke isn't cut off by
 * the edge of the box.
 */
export const FoldingMarkSmall = ({ d }: { d: string }) => (
  <SvgFrame width="10px" height="14px" viewBox="0 0 10 14" version="1.1">
    <g stroke="none" strokeWidth="1" fill="none" fillRule="evenodd">
      <g className="stroke" transform="translate(1 1)" stroke="#868D92" strokeWidth="1.5">
        <path d={d} />
      </g>
    </g>
  </SvgFrame>
);

/*
 * Draws four icons of stacked, hollow bars that differ in number, height and colour. They share
 * one path builder.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { SvgFrame } from './SvgFrame';

/**
 * Two corners of 1.25 take up 2.5 of the height, and the straight sides get the rest: 3.5 leaves
 * 1, and 2.5 leaves none. Height must not go below 2.5.
 */
const bar = (top: number, height: number, stroke: string) =>
  line(
    `M6 ${top}h12a1.25 1.25 0 0 1 1.25 1.25v${height - 2.5}a1.25 1.25 0 0 1-1.25 1.25H6a1.25 1.25 0 0 1-1.25-1.25v${2.5 - height}a1.25 1.25 0 0 1 1.25-1.25z`,
    { className: 'stroke', stroke },
  );

export default function ViewControl() {
  return (
    <SvgFrame size={24} fill="none">
      <path {...bar(4.75, 3.5, '#344765')} />
      <path {...bar(11.75, 7.5, '#344765')} />
    </SvgFrame>
  );
}

/** Half a pixel high of the middle, so that the bars stay hollow on screens of one dot a pixel. */
export function CompactControl() {
  return (
    <SvgFrame size={24} fill="none">
      <path {...bar(4.25, 2.5, '#2E5FE8')} />
      <path {...bar(10.25, 2.5, '#2E5FE8')} />
      <path {...bar(16.25, 2.5, '#2E5FE8')} />
    </SvgFrame>
  );
}

/**
 * Two equal bars, from 4.75 to 9.75 and from 14.25 to 19.25.
 */
export function ConfortableControl() {
  return (
    <SvgFrame size={24} fill="none">
      <path {...bar(4.75, 5, '#2E5FE8')} />
      <path {...bar(14.25, 5, '#2E5FE8')} />
    </SvgFrame>
  );
}

export function SpaciousControl() {
  return (
    <SvgFrame size={24} fill="none">
      <path {...bar(4.75, 5.5, '#344765')} />
      <path {...bar(13.75, 5.5, '#344765')} />
    </SvgFrame>
  );
}

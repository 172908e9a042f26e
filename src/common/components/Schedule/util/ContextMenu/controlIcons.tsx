/*
 * Draws three icons for the options' `controlIcon` as stroked paths in a shared frame. Colours are
 * fixed in the two stroke settings, so a caller can change the size and the frame's style but not
 * the stroke through a prop of its own.
 */
import { type IconProps, SvgFrame } from '@/ui/deprecated/Icons/SvgFrame';
import { line } from '@/ui/primitives/SVGIcon/shapes';

type ControlIconProps = Pick<IconProps, 'size' | 'style'>;

const white = { className: 'stroke', stroke: '#FFFFFF' };
const dark = { className: 'stroke', stroke: '#344765' };

/**
 * White, unlike its two neighbours, so it needs a dark ground to be seen.
 */
export const IconCtxDefault = ({ size = 14, style }: ControlIconProps) => (
  <SvgFrame size={size} viewBox="0 0 25 24" fill="none" style={style}>
    <path {...line('m5.25 4.75 12.5 4.75-5.25 2.5-2.5 5.25z', white)} />
    <path {...line('m12.5 12 4 4', white)} />
  </SvgFrame>
);

export const IconCtxComplete = ({ size = 24, style }: ControlIconProps) => (
  <SvgFrame size={size} fill="none" style={style}>
    <path {...line('M12 4.75a7.25 7.25 0 1 0 0 14.5 7.25 7.25 0 0 0 0-14.5z', dark)} />
    <path {...line('m9 12.25 2.25 2.25L15 10', dark)} />
  </SvgFrame>
);

/**
 * Continues a path that has just moved to the bar's top left. Most steps are relative, but `V5.75`
 * is absolute, so a bar closes properly only when it starts at y 4.75. Started at x 5.75, it spans
 * 4.75 to 8.25 with its rounded corners.
 */
const BAR = 'h1.5a1 1 0 0 1 1 1v12.5a1 1 0 0 1-1 1h-1.5a1 1 0 0 1-1-1V5.75a1 1 0 0 1 1-1z';

export const IconCtxSplit = ({ size = 24, style }: ControlIconProps) => (
  <SvgFrame size={size} fill="none" style={style}>
    <path {...line(`M5.75 4.75${BAR}`, dark)} />
    <path {...line(`M16.75 4.75${BAR}`, dark)} />
    <path {...line('M12 6h.01M12 10h.01M12 14h.01M12 18h.01', dark)} />
  </SvgFrame>
);

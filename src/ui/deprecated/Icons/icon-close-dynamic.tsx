/*
 * Draws a clickable cross wrapped in a tooltip. The styled frame carries the click handler and the
 * theme's hover and active backgrounds, while the two diagonal strokes share one paint object.
 */
import type { ComponentProps } from 'react';
import styled, { useTheme } from 'styled-components';
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { TextTooltip } from '../Tooltip/TextTooltip';
import { SvgFrame } from './SvgFrame';

/**
 * The active rule follows the hover rule so that it wins while the pointer is pressed, when both
 * match. The radius shows only through those backgrounds, as the frame has no border here.
 */
const Button = styled(SvgFrame)`
  border-radius: 6px;
  cursor: pointer;

  &:hover {
    background: ${({ theme }) => theme.mirlLight5};
  }
  &:active {
    background: ${({ theme }) => theme.mirlLight7};
  }
  &:focus {
    outline: none;
  }
`;

interface IconCloseDynamicProps
  extends Pick<ComponentProps<typeof SvgFrame>, 'onClick' | 'strokeWidth'> {
  hint?: string;
  color?: string | null;
}

export default function IconCloseDynamic({
  onClick,
  hint = 'Cancel',
  color,
  strokeWidth = 1.5,
}: IconCloseDynamicProps) {
  const { emphasisHigh } = useTheme();
  // Null and undefined take the theme colour; an empty string would be passed on as it is.
  const paint = { stroke: color ?? emphasisHigh, strokeWidth };
  return (
    <TextTooltip className="hint" content={hint} placement="bottom" distance={10}>
      <Button size={32} viewBox="0 0 32 32" fill="none" onClick={onClick}>
        <path {...line('m10.75 10.75 10.5 10.5', paint)} />
        <path {...line('m21.25 10.75-10.5 10.5', paint)} />
      </Button>
    </TextTooltip>
  );
}

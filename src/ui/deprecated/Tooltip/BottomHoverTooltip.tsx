import type { ReactNode } from 'react';
import { TextTooltip, type TextTooltipProps } from './TextTooltip';

type Props = TextTooltipProps & { title?: ReactNode };

/** A plain title below an element; without one, the element stands alone. */
export const BottomHoverTooltip = ({ title, children, ...rest }: Props) =>
  title ? (
    <TextTooltip className="hover" content={title} placement="bottom" {...rest}>
      {children}
    </TextTooltip>
  ) : (
    children
  );

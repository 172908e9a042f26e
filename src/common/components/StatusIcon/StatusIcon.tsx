import type { ComponentPropsWithRef } from 'react';
import { getStatusColor } from '../../lib/colors/utils/getStatusColor';

type StatusIconProps = ComponentPropsWithRef<'span'> & {
  /** In pixels. */
  size?: number;
  /** With or without its "#". */
  color?: string;
};

/** A small triangle for a corner at the lower right. */
export const StatusIcon = ({ size = 18, color, style, ...attributes }: StatusIconProps) => (
  <span
    {...attributes}
    style={{
      display: 'inline-block',
      width: 0,
      height: 0,
      borderBottom: `${size}px solid ${getStatusColor(color)}`,
      borderLeft: `${size}px solid transparent`,
      ...style,
    }}
  />
);

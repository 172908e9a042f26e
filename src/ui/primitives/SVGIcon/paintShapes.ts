import { Children, cloneElement, isValidElement, type ReactNode, type SVGProps } from 'react';

/** Lets `--svg-icon-color` paint the shapes, else `color`, else their own colours; shapes in groups keep theirs. */
export function paintShapes(shapes: ReactNode, color?: string, noScalingStroke?: boolean) {
  return Children.map(shapes, (shape) => {
    if (!isValidElement<SVGProps<SVGElement>>(shape)) return null;
    const { stroke, fill } = shape.props;
    return cloneElement(shape, {
      style: {
        stroke: stroke && `var(--svg-icon-color, ${color || stroke})`,
        fill: fill && `var(--svg-icon-color, ${color || fill})`,
      },
      vectorEffect: stroke && noScalingStroke ? 'non-scaling-stroke' : undefined,
    });
  });
}

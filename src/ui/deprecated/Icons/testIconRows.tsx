import type { ReactElement } from 'react';
import { expect, it } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';

/** An attribute that must be missing is expected as null. */
type Attributes = Record<string, string | null>;

interface IconRow {
  icon: ReactElement;
  svg?: Attributes;
  /** Of the first element that has a colour, else of the first path. */
  paint: Attributes;
}

export const drawIcon = (icon: ReactElement) => {
  const svg = renderInKit(icon).container.querySelector('svg');
  if (!svg) throw new Error('Nothing is drawn');
  return svg;
};

const read = (element: Element | null, expected: Attributes) =>
  Object.fromEntries(Object.keys(expected).map((name) => [name, element?.getAttribute(name)]));

export const testIconRows = (rows: Record<string, IconRow>) =>
  it.each(Object.entries(rows))('%s', (_, { icon, svg = {}, paint }) => {
    const drawn = drawIcon(icon);
    const painted =
      drawn.querySelector('[fill]:not([fill="none"]), [stroke]:not([stroke="none"])') ??
      drawn.querySelector('path');
    expect(read(drawn, svg)).toEqual(svg);
    expect(read(painted, paint)).toEqual(paint);
  });

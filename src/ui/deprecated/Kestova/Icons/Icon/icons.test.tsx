/*
 * Checks the rules that the icons share. A glob gathers the icon modules, and each exported icon
 * is drawn once to see that its shapes follow the surrounding colour. The other tests take single
 * icons to show which of a caller's properties win, and where a reference ends up.
 */
import { createRef } from 'react';
import { expect, it } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import type { BaseIconProps } from './BaseIcon';
import IconArrowDownRight from './IconArrowDownRight';
import IconNotification from './IconNotification';
import { IconPin } from './IconPin';

type Icon = React.ComponentType<BaseIconProps>;

const modules = import.meta.glob<Record<string, Icon>>(['./Icon*.{ts,tsx}', '!./*.css.ts'], {
  eager: true,
});
/**
 * Default and named exports both count as icons. The path './IconKey.ts' becomes 'IconKey' in the
 * title of its test.
 */
const icons = Object.entries(modules).flatMap(([path, module]) =>
  Object.values(module).map((Icon) => [path.replace(/^.\/|\.tsx?$/g, ''), Icon] as const),
);

const draw = (icon: React.ReactElement) => {
  const svg = renderInKit(icon).container.querySelector('svg');
  if (!svg) throw new Error('Nothing is drawn');
  return svg;
};

it.each(icons)('%s takes the colour of what surrounds it, whole', (_, Icon) => {
  // Only the direct children of the `svg` are looked at; each must have a stroke or a fill.
  for (const shape of draw(<Icon />).children) {
    const paint = ['stroke', 'fill'].filter((name) => shape.hasAttribute(name));
    expect(paint, 'a "none" would be painted too').not.toHaveLength(0);
    for (const name of paint) {
      expect(shape.getAttribute(name)).not.toBe('none');
      expect(shape.getAttribute('style')).toContain(`${name}: var(--svg-icon-color`);
    }
  }
});

it('keeps a fixed box, and hands on what a caller gives but its reference', () => {
  const ref = createRef<SVGSVGElement>();
  const given = { viewBox: '0 0 9 9', className: 'mark', ref };
  expect(draw(<IconArrowDownRight {...given} />).getAttribute('viewBox')).toBe('0 0 16 16');
  const pin = draw(<IconPin {...given} />);
  expect(pin.getAttribute('viewBox')).toBe('0 0 9 9');
  expect(pin.getAttribute('class')).toBe('mark');
  // Both icons were given the reference, and neither filled it.
  expect(ref.current).toBeNull();
});

it('shows the amber dot of the bell on request, in its own colour', () => {
  const ref = createRef<SVGSVGElement>();
  const bell = draw(<IconNotification showIndicator color="red" ref={ref} />);
  expect(bell.querySelector('circle')?.outerHTML).toContain('fill="rgb(255,202,105)"');
  // A style would override the `fill` attribute and turn the dot red.
  expect(bell.querySelector('circle')?.hasAttribute('style')).toBe(false);
  expect(bell.getAttributeNames()).not.toContain('showindicator');
  expect(ref.current).toBe(bell);
  expect(draw(<IconNotification />).querySelector('circle')).toBeNull();
});

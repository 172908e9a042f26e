/*
 * Checks what sets single icons apart: their paint, their box and what a caller may change. Each
 * row names an icon and the attributes expected on its `svg` and on all its shapes, and one shared
 * test draws the rows in turn. A building is tested by itself, since its shapes aren't all painted
 * the same way.
 */
import type { ReactElement } from 'react';
import { expect, it } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import IconAnnouncement from './IconAnnouncement';
import IconAttach from './IconAttach';
import IconBolt from './IconBolt';
import IconBuildingPlus from './IconBuildingPlus';
import IconChevronRightLarge from './IconChevronRightLarge';
import IconExport from './IconExport';
import IconFolder from './IconFolder';

/** An attribute that must be missing is expected as null. */
type Attributes = Record<string, string | null>;

/**
 * Picks just the attributes that are expected, so others may be present without failing a row.
 */
const read = (element: Element, expected: Attributes) =>
  Object.fromEntries(Object.keys(expected).map((name) => [name, element.getAttribute(name)]));

interface Row {
  icon: ReactElement;
  svg?: Attributes;
  /** Of every shape. */
  paint?: Attributes;
}

/**
 * Each key is the title of a test, and a row lists only what is special about its icon.
 */
const rows: Record<string, Row> = {
  'Announcement has square ends and corners': {
    icon: <IconAnnouncement />,
    paint: {
      stroke: '#344765',
      'stroke-width': '1.5',
      'stroke-linecap': null,
      'stroke-linejoin': null,
    },
  },
  'Attach is a filled wire, which never scales': {
    icon: <IconAttach iconNoScalingStroke />,
    paint: { 'fill-rule': 'evenodd', stroke: null, 'vector-effect': null },
  },
  'Bolt has a box of its own': { icon: <IconBolt />, svg: { viewBox: '0 0 20 20', width: '24' } },
  'Bolt takes the box of a caller': {
    icon: <IconBolt viewBox="0 0 24 24" />,
    svg: { viewBox: '0 0 24 24' },
  },
  'ChevronRightLarge is bolder': {
    icon: <IconChevronRightLarge />,
    paint: { 'stroke-width': '2' },
  },
  'Export keeps its lines thin, whatever a caller asks for': {
    icon: <IconExport iconNoScalingStroke={false} size={48} />,
    svg: { width: '48' },
    paint: { 'vector-effect': 'non-scaling-stroke' },
  },
  'Folder lets its lines grow': {
    icon: <IconFolder size={48} />,
    paint: { 'vector-effect': null },
  },
};

it.each(Object.entries(rows))('%s', (_, { icon, svg = {}, paint = {} }) => {
  const drawn = renderInKit(icon).container.querySelector('svg');
  if (!drawn) throw new Error('Nothing is drawn');
  expect(read(drawn, svg)).toEqual(svg);
  // Without this an icon with no shapes would pass, since the loop below would have nothing to
  // compare.
  expect(drawn.children).not.toHaveLength(0);
  for (const shape of drawn.children) expect(read(shape, paint)).toEqual(paint);
});

// `createBuildingIcon` gives four filled windows and two stroked lines; the other two strokes come
// from the sign.
it('paints the windows of a building like its walls', () => {
  const { container } = renderInKit(<IconBuildingPlus color="red" />);
  const styles = [...container.querySelectorAll('path')].map((path) => path.getAttribute('style'));
  const red = 'var(--svg-icon-color, red);';
  // The whole style is compared, so a shape with both a fill and a stroke would count for neither.
  expect(styles.filter((style) => style === `fill: ${red}`)).toHaveLength(4);
  expect(styles.filter((style) => style === `stroke: ${red}`)).toHaveLength(4);
});

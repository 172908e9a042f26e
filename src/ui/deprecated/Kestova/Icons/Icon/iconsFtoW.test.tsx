/*
 * Checks what sets single icons apart, shape by shape where their parts differ. Each row gives an
 * icon, the box it must have and, for chosen attributes, a list with one value for each shape. The
 * order of a list is the order of drawing, so moving a shape in an icon can break its row. A
 * separate test follows a reference into an icon that passes it on.
 */
import { createRef, type ReactElement } from 'react';
import { expect, it } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import IconGlob from './IconGlob';
import IconImport from './IconImport';
import IconKey from './IconKey';
import IconLockClock from './IconLockClock';
import IconPencil from './IconPencil';
import IconPlusSmall from './IconPlusSmall';
import IconSettings from './IconSettings';
import IconSplit from './IconSplit';
import IconStopwatch from './IconStopwatch';
import IconWarningTriangle from './IconWarningTriangle';

interface Row {
  icon: ReactElement;
  /**
   * Left out, it stands for the usual box of 24 units.
   */
  viewBox?: string;
  /** An attribute's value on each shape in turn; null where it must be missing. */
  shapes?: Record<string, (string | null)[]>;
}

const round = 'round';

/**
 * Rows that hand in '0 0 9 9' and expect another box show that the icon's own box wins over a
 * caller's.
 */
const rows: Record<string, Row> = {
  'Glob keeps its box': { icon: <IconGlob viewBox="0 0 9 9" />, viewBox: '0 0 20 20' },
  'Settings keeps its box': { icon: <IconSettings viewBox="0 0 9 9" />, viewBox: '0 0 32 32' },
  'Stopwatch keeps its box, and its hands are darker': {
    icon: <IconStopwatch viewBox="0 0 9 9" />,
    viewBox: '0 0 24 24',
    shapes: { stroke: ['#242C39', '#344765', '#344765'] },
  },
  'WarningTriangle keeps its box, and its mark is bolder': {
    icon: <IconWarningTriangle viewBox="0 0 9 9" />,
    viewBox: '0 0 20 20',
    shapes: {
      stroke: ['#DC3D43', '#DC3D43', '#DC3D43'],
      'stroke-width': ['1.5', '2', null],
      'stroke-linecap': [round, round, null],
    },
  },
  'Import keeps its lines thin, whatever a caller asks for': {
    icon: <IconImport iconNoScalingStroke={false} />,
    shapes: { 'vector-effect': Array(3).fill('non-scaling-stroke') },
  },
  'Key has a fine hole': {
    icon: <IconKey />,
    shapes: { 'stroke-width': ['1.5', null], 'stroke-linejoin': [round, null] },
  },
  'LockClock has a finer lock, and sharp hands': {
    icon: <IconLockClock />,
    shapes: {
      'stroke-width': ['1.5', '1.5', '1.3', '1.3', '1.5', '1.5'],
      'stroke-linecap': Array(6).fill(round),
      'stroke-linejoin': [null, null, round, round, round, round],
    },
  },
  'Split has fine round dots': {
    icon: <IconSplit />,
    shapes: {
      'stroke-width': ['1.5', '1.5', null, null, null, null],
      'stroke-linecap': Array(6).fill(round),
    },
  },
  'Pencil is grey': { icon: <IconPencil />, shapes: { stroke: ['#8290AA', '#8290AA'] } },
  'Pencil takes an empty colour for one': {
    icon: <IconPencil color="" />,
    shapes: { stroke: ['', ''], style: [null, null] },
  },
};

it.each(Object.entries(rows))('%s', (_, { icon, viewBox = '0 0 24 24', shapes = {} }) => {
  const drawn = renderInKit(icon).container.querySelector('svg');
  // If nothing was drawn the box reads as undefined, and the test fails here.
  expect(drawn?.getAttribute('viewBox')).toBe(viewBox);
  // Turns the shapes into one list for each attribute: the stroke widths of `IconKey` become
  // ['1.5', null]. A shape too many or too few changes the length and fails as well.
  const read = Object.keys(shapes).map((name) => [
    name,
    Array.from(drawn?.children ?? [], (shape) => shape.getAttribute(name)),
  ]);
  expect(Object.fromEntries(read)).toEqual(shapes);
});

// `IconPlusSmall` uses `BaseIcon` directly and leaves the reference in place, where `createIcon`
// would replace it with undefined.
it('hands the reference of PlusSmall to its drawing', () => {
  const ref = createRef<SVGSVGElement>();
  const { container } = renderInKit(<IconPlusSmall ref={ref} />);
  expect(ref.current).toBe(container.querySelector('svg'));
  expect(container.querySelectorAll('path.stroke')).toHaveLength(2);
});

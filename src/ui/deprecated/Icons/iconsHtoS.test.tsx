/*
 * Draws single icons and checks which attributes reach the page. The table handed to testIconRows
 * makes one test of each entry: it compares the listed attributes of the svg itself, then those of
 * the first coloured element inside it. The tests after the table cover what attributes can't
 * tell, such as refs, computed styles and the swatch, which is no svg. They share no state, so
 * their order doesn't matter.
 */
import { createRef } from 'react';
import { expect, it } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { colors } from '../Theme/colors';
import { LockOutline } from './IconLockOutline';
import Pencil from './IconPencil';
import DunavoComplete from './icon-dunavo-complete';
import DunavoNotes from './icon-dunavo-notes';
import HorizontalDensity from './icon-horizontal-density';
import Integration from './icon-integration';
import LikeAnimated from './icon-like-animated';
import Link from './icon-link';
import Menu from './icon-menu';
import More from './icon-more';
import NavManage from './icon-nav-manage';
import NavTimeline from './icon-nav-timeline';
import Plus from './icon-plus';
import Schedule from './icon-schedule';
import Security from './icon-security';
import Share from './icon-share';
import Sort from './icon-sort';
import SortAsc from './icon-sort-asc';
import SortCombo from './icon-sort-combo';
import SortDesc from './icon-sort-desc';
import Square from './icon-square';
import { drawIcon, testIconRows } from './testIconRows';

// Values are compared as exact strings, so the blank at the end of "icon-pencil " counts, and an
// empty text differs from a missing attribute. In the first row size 12 would give both sides, but
// the width of 40 is handed on after it and wins: 40 by 12. NavManage shows two ways to treat
// emptiness at once: size 0 becomes 32, while the empty colour stays.
testIconRows({
  'Link hands on what it does not read, over its own': {
    icon: <Link size={12} width={40} data-testid="chain" />,
    svg: { width: '40', height: '12', 'data-testid': 'chain' },
    paint: { fill: '#FFFFFF' },
  },
  'Link without a colour differs from Link with none given': {
    icon: <Link color={null} />,
    paint: { fill: '#344765' },
  },
  'LockOutline has no size or class of its own': {
    icon: <LockOutline />,
    svg: { width: null, height: null, class: null },
    paint: { stroke: '#344765' },
  },
  'Integration replaces null': {
    icon: <Integration color={null} />,
    paint: { stroke: '#344765' },
  },
  'Schedule replaces null': { icon: <Schedule color={null} />, paint: { stroke: '#2E5FE8' } },
  'Menu replaces an empty colour': { icon: <Menu color="" />, paint: { fill: '#ffffff' } },
  'NavManage replaces an empty size, but no empty colour': {
    icon: <NavManage size={0} color="" />,
    svg: { width: '32', height: '32' },
    paint: { fill: '' },
  },
  'NavTimeline replaces both': {
    icon: <NavTimeline size="" color="" />,
    svg: { width: '32', height: '32' },
    paint: { stroke: '#2E5FE8' },
  },
  'More stands over style rules': { icon: <More color="red" />, paint: { style: 'fill: red;' } },
  'Pencil is cropped, not scaled': {
    icon: <Pencil size={16} />,
    svg: { width: '16', viewBox: '0 0 16 16', class: 'icon-pencil ' },
    paint: { fill: '#868D92' },
  },
  'Plus is bold on request': {
    icon: <Plus variant="bold" stroke="red" />,
    paint: { class: 'stroke', stroke: 'red', 'stroke-width': '2.5' },
  },
  'Security keeps its colour': {
    icon: <Security fill="red" />,
    svg: { fill: 'red', class: null },
    paint: { fill: '#363D46' },
  },
  'DunavoComplete is black without a colour, and its box can be replaced': {
    icon: <DunavoComplete className="done" viewBox="0 0 9 9" />,
    svg: { width: '12', class: 'done', viewBox: '0 0 9 9' },
    paint: { fill: null },
  },
  'SortAsc adds the class that it is given': {
    icon: <SortAsc className="is-on" />,
    svg: { class: 'icon-chevron-down-sm is-on' },
    paint: { stroke: '#868D92' },
  },
  'SortCombo darkens its upper arrow when ascending': {
    icon: <SortCombo dir="asc" />,
    paint: { fill: colors.charcoalGrey },
  },
  'SortCombo darkens its lower arrow otherwise': {
    icon: <SortCombo />,
    paint: { fill: colors.blueGrey },
  },
});

it.each([HorizontalDensity, Pencil, Share, Sort, SortAsc, SortDesc])(
  '$name lends its drawing element',
  (Icon) => {
    const ref = createRef<SVGSVGElement>();
    // drawIcon throws when there is no svg, so this can't pass by comparing null with null.
    expect(drawIcon(<Icon ref={ref} />)).toBe(ref.current);
  },
);

it('lends no drawing element where all else is handed on', () => {
  const ref = createRef<SVGSVGElement>();
  // Spread attributes aren't checked for excess properties, so a ref can be given here whether or
  // not the component declares one.
  const given = { color: 'red', ref };
  drawIcon(<DunavoNotes {...given} />);
  // The svg was found by then, so null means that the ref was never attached, not that nothing was
  // drawn.
  expect(ref.current).toBeNull();
});

it('shows the rays of the thumb one after another', () => {
  const svg = drawIcon(<LikeAnimated width={40} />);
  expect(getComputedStyle(svg).width).toBe('40px');
  const names = ['el_2LAEG8WMuA', 'el_rQKO6N6LiC', 'el_lTPU3GuFI7'].map((id) => {
    const ray = svg.querySelector(`#${id}`);
    return ray && getComputedStyle(ray).animationName;
  });
  // A missing ray gives null and is dropped, and two rays with the same animation count once;
  // either way fewer than three names are left.
  expect(new Set(names.filter(Boolean)).size).toBe(3);
});

// Null and 0 both fall back to 14 pixels. Of "teal mid-teal" the second colour wins, and without a
// class there is no background.
it.each([
  [null, 'teal mid-teal', '14px', colors.midTeal],
  [0, 'combined', '14px', colors.teal],
  [20, '', '20px', ''],
])('draws a swatch of size %s and class "%s"', (size, className, side, colour) => {
  // drawIcon looks for an svg and would throw here, so the swatch is taken as the first element of
  // the container.
  const swatch = renderInKit(<Square size={size} className={className} />).container
    .firstElementChild as HTMLElement;
  const style = getComputedStyle(swatch);
  expect([style.width, style.height, style.backgroundColor]).toEqual([side, side, colour]);
  // The size must end up in the style; handed on, it would be an unknown attribute on the element.
  expect(swatch.hasAttribute('size')).toBe(false);
});

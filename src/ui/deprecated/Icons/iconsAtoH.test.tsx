/*
 * Checks what a set of icons writes into the DOM, so that odd differences between them survive a
 * change. Most icons are covered by a table of rows, each with an element and the attributes
 * expected of it. Refs and the behaviour of the close button need more than attributes, so they
 * have tests of their own, which render through drawIcon and work on the svg element it returns.
 */
import { fireEvent, screen } from '@testing-library/react';
import { createRef } from 'react';
import { expect, it, vi } from 'vitest';
import { ZEP } from '../Kestova/Colors';
import { colors } from '../Theme/colors';
import AddBold from './icon-add-bold';
import AddPerson from './icon-add-person';
import AddSmall from './icon-add-small';
import Alert from './icon-alert';
import Attach from './icon-attach';
import Bell from './icon-bell';
import Bell2, { Bell2WithIndicator } from './icon-bell2';
import Bell3 from './icon-bell3';
import Bell3Reject from './icon-bell3-reject';
import Bin from './icon-bin';
import Canvas from './icon-canvas';
import Left from './icon-chevron-left';
import CircleCheckOff from './icon-circlecheck-off';
import CloseSmall, { Close, CloseCircle } from './icon-close';
import CloseDynamic from './icon-close-dynamic';
import { CollapseSmall } from './icon-collapse';
import Cross from './icon-cross';
import CrossCircle from './icon-cross-circle';
import ErrorTriangle from './icon-error-triangle';
import Export from './icon-export';
import { DownSmall } from './iconChevronDownSmall';
import { drawIcon, testIconRows } from './testIconRows';

// Each key is the title of a row. Under svg stand the attributes of the drawing element, under
// paint those of a shape within it; null means that the attribute is absent, which differs from an
// empty string. Numbers given as props are expected back as text. Similar icons part ways on
// purpose here: an empty colour stays empty in Bell2 but becomes the low emphasis in CloseSmall.
// Canvas at 16 by 13 keeps its box of 32 by 26, so it is drawn at half scale, whereas Attach at 16
// gets a box of 16 and is cropped.
testIconRows({
  'AddBold writes its size with the unit': {
    icon: <AddBold size={16} />,
    svg: { width: '16px', height: '16px', viewBox: '0 0 24 24' },
    paint: { fill: '#FFFFFF' },
  },
  'AddPerson takes the medium emphasis': {
    icon: <AddPerson />,
    paint: { class: 'stroke', stroke: colors.emphasisMedium },
  },
  'AddSmall hands on a width, but no size': {
    icon: <AddSmall size={16} width={12} color="red" className="row-icon" />,
    svg: { width: '12', height: '24', class: 'row-icon' },
    paint: { fill: '#868D92' },
  },
  'Alert has an empty class, and its mark stays white': {
    icon: <Alert size={20} color="red" />,
    svg: { class: '', viewBox: '0 0 20 20' },
    paint: { fill: '#fff' },
  },
  'Attach is cropped, not scaled': {
    icon: <Attach size={16} />,
    svg: { width: '16', viewBox: '0 0 16 16', class: 'icon-attach' },
    paint: { fill: '#868D92' },
  },
  'Bell has no class': { icon: <Bell />, svg: { class: null }, paint: { fill: '#000' } },
  'Bell2 replaces null': { icon: <Bell2 color={null} />, paint: { stroke: '#8290AA' } },
  'Bell2 keeps an empty colour': { icon: <Bell2 color="" />, paint: { stroke: '' } },
  'Bell2WithIndicator replaces an empty colour, and shows its dot alone': {
    icon: <Bell2WithIndicator accentColor="" />,
    paint: { fill: 'rgb(255,202,105)' },
  },
  'Bell3 hands on what it does not read, over its own': {
    icon: <Bell3 size={15} viewBox="0 0 9 9" data-testid="bell" />,
    svg: { width: '15', viewBox: '0 0 9 9', 'data-testid': 'bell' },
    paint: { fill: 'black' },
  },
  'Bin takes the medium emphasis': { icon: <Bin />, paint: { fill: ZEP.Lt.Emphasis.Medium } },
  'Canvas is scaled': {
    icon: <Canvas width={16} height={13} />,
    svg: { width: '16', height: '13', viewBox: '0 0 32 26', class: 'icon-canvas' },
    paint: { stroke: '#979797' },
  },
  'DownSmall adds the class that it is given': {
    icon: <DownSmall className="is-open" />,
    svg: { class: 'icon-chevron-down-sm is-open' },
    paint: { class: 'stroke', stroke: '#868D92' },
  },
  'Left has an empty class': {
    icon: <Left />,
    svg: { width: '8', height: '13', class: '' },
    paint: { class: 'fill', fill: '#fff' },
  },
  'CircleCheckOff is padded, not scaled': {
    icon: <CircleCheckOff size={32} />,
    svg: { viewBox: '0 0 32 32' },
    paint: { stroke: '#C8C8C8', 'stroke-width': null },
  },
  'CloseSmall takes the low emphasis for an empty colour': {
    icon: <CloseSmall color="" strokeWidth={2} />,
    svg: { class: 'icon-close-small ', focusable: 'false' },
    paint: { stroke: colors.emphasisLow, 'stroke-width': '2' },
  },
  'Close is scaled': {
    icon: <Close size={12} color="#3451B2" />,
    svg: { width: '12', viewBox: '0 0 14 14', class: null },
    paint: { fill: '#3451B2' },
  },
  'CloseCircle takes the low emphasis for null': {
    icon: <CloseCircle color={null} />,
    paint: { class: 'stroke', stroke: colors.emphasisLow },
  },
  'CloseDynamic takes the high emphasis for null': {
    icon: <CloseDynamic color={null} />,
    paint: { stroke: colors.emphasisHigh },
  },
  'CloseDynamic keeps an empty colour': {
    icon: <CloseDynamic color="" />,
    paint: { stroke: '' },
  },
  'CollapseSmall writes its size with the unit': {
    icon: <CollapseSmall />,
    svg: { width: '10px', height: '14px', viewBox: '0 0 10 14' },
    paint: { class: 'stroke', stroke: '#868D92' },
  },
  'Cross is as wide as high': {
    icon: <Cross height={12} />,
    svg: { width: '12', height: '12', viewBox: '0 0 24 24' },
    paint: { fill: '#868D92' },
  },
  'CrossCircle is cropped': {
    icon: <CrossCircle size={16} />,
    svg: { viewBox: '0 0 16 16' },
    paint: { fill: '#E62768' },
  },
  'ErrorTriangle keeps its proportions': {
    icon: <ErrorTriangle width={90} />,
    svg: { width: '90', height: '40', viewBox: '0 0 45 40' },
    paint: { fill: '#C1C1C1' },
  },
  'Export stands in a wider box': {
    icon: <Export />,
    svg: { width: '30', height: '24', viewBox: '0 0 24 24' },
    paint: { fill: '#979797' },
  },
});

it('lends the drawing element of DownSmall, and none where all else is handed on', () => {
  const ref = createRef<SVGSVGElement>();
  // The ref must hold the very svg element that was rendered, not a wrapper round it.
  expect(drawIcon(<DownSmall ref={ref} />)).toBe(ref.current);

  // Spread from a variable, the props escape TypeScript's check for excess ones, so a ref can be
  // passed whether or not the icon declares it.
  const other = { color: 'red', ref: createRef<SVGSVGElement>() };
  drawIcon(<Bell3Reject {...other} />);
  // Still null after rendering: a caller cannot reach this icon's element through a ref.
  expect(other.ref.current).toBeNull();
});

// Without a hint the tooltip falls back to Cancel; a given hint is shown word for word.
it.each([
  [undefined, 'Cancel'],
  ['Discard', 'Discard'],
])('closes on a click, and says so when its hint is %s', async (hint, text) => {
  const onClick = vi.fn();
  const svg = drawIcon(<CloseDynamic hint={hint} onClick={onClick} />);
  expect(getComputedStyle(svg).cursor).toBe('pointer');

  // The tooltip answers to pointer movement and appears later, hence the awaited lookup by role.
  fireEvent.pointerMove(svg);
  expect((await screen.findByRole('tooltip')).textContent).toBe(text);
  fireEvent.click(svg);
  // Once in all: moving the pointer must not count as a click, and the click must not be reported
  // twice.
  expect(onClick).toHaveBeenCalledOnce();
});

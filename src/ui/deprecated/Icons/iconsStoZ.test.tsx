/*
 * Checks a second group of icons, then the index that gathers them all. The table goes through
 * testIconRows like a row of small tests, each comparing just the attributes it lists. Where whole
 * drawings are compared, the icons are rendered to plain strings instead, which needs no page. The
 * last test reads the icon modules from the folder itself and holds them against the index.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, it } from 'vitest';
import SquareCheck from './icon-square-check';
import Stopwatch from './icon-stopwatch';
import SyncWhite from './icon-sync-white';
import SyncWhiteLrg from './icon-sync-white-lrg';
import TaskRepeat from './icon-task-repeat';
import TeamSettings from './icon-team-settings';
import Tick from './icon-tick';
import TickAnimated from './icon-tick-animated';
import TickThick from './icon-tick-thick';
import UnlockOutline from './icon-unlock-outline';
import Zoom from './icon-zoom';
import Icons from './index';
import { drawIcon, testIconRows } from './testIconRows';

// In the scaled rows the viewBox stays while the size changes: Zoom at 30 keeps 15 units, so each
// unit takes two pixels. In the padded and cropped rows the viewBox follows the size: TaskRepeat
// at 16 has 16 units, one for each pixel, so its drawing keeps its scale.
testIconRows({
  'Stopwatch replaces null': {
    icon: <Stopwatch color={null} size="24" />,
    svg: { width: '24', viewBox: '0 0 25 24' },
    paint: { class: 'stroke', stroke: '#8290AA' },
  },
  'TeamSettings replaces null, but no empty colour': {
    icon: <TeamSettings color="" />,
    paint: { class: 'stroke', stroke: '', 'stroke-width': '2' },
  },
  'SyncWhite is padded, and writes its size with the unit': {
    icon: <SyncWhite size={24} />,
    svg: { width: '24px', height: '24px', viewBox: '0 0 24 24', class: '' },
    paint: { stroke: '#FFF', 'stroke-width': null },
  },
  'SyncWhiteLrg keeps its colour when large': {
    icon: <SyncWhiteLrg size="24" color="#868d92" />,
    svg: { width: '24px', viewBox: '0 0 24 24' },
    paint: { class: 'fill', fill: '#868d92', style: null },
  },
  'SyncWhiteLrg takes the colour of its surroundings when small': {
    icon: <SyncWhiteLrg size="18" />,
    svg: { width: '18', height: '18', viewBox: '0 0 18 18', fill: 'none' },
    paint: { class: null, style: 'fill: var(--svg-icon-color, #FFF);' },
  },
  'TaskRepeat is padded': {
    icon: <TaskRepeat size={16} />,
    svg: { width: '16', viewBox: '0 0 16 16' },
    paint: { stroke: '#FFFFFF', 'stroke-width': '1.3' },
  },
  'TickThick is cropped': {
    icon: <TickThick size={16} />,
    svg: { viewBox: '0 0 16 16' },
    paint: { fill: '#00AC00' },
  },
  'Tick is scaled': {
    icon: <Tick size={16} />,
    svg: { width: '16', viewBox: '0 0 24 24', class: 'icon-tick', focusable: 'false' },
    paint: { class: 'fill', fill: '#363D46' },
  },
  'UnlockOutline has no class of its own': {
    icon: <UnlockOutline />,
    svg: { width: '16', class: null },
    paint: { stroke: '#344765', 'stroke-width': '1.2' },
  },
  'Zoom is scaled': {
    icon: <Zoom size={30} />,
    svg: { width: '30', viewBox: '0 0 15 15' },
    paint: { stroke: '#fff' },
  },
});

it('has a large and a small sync mark, and none between', () => {
  // Rendering to a string lets the error of the component reach the caller at once, so toThrow can
  // catch it.
  expect(() => renderToStaticMarkup(<SyncWhiteLrg size={20} />)).toThrow('Unsupported size');
});

it('ticks or dashes a box only while it is checked', () => {
  // The keys are there for React, which wants them in an array; they leave no trace in the markup.
  const [empty, partlyEmpty, ticked, dashed] = [
    <SquareCheck key="empty" />,
    <SquareCheck key="partly empty" semicheck />,
    <SquareCheck key="ticked" checked />,
    <SquareCheck key="dashed" checked semicheck />,
  ].map((icon) => renderToStaticMarkup(icon));
  // A semicheck alone changes nothing: the markup is the same to the letter.
  expect(partlyEmpty).toBe(empty);
  expect(new Set([empty, ticked, dashed]).size).toBe(3);
  expect(empty).toContain('stroke="#8290AA"');
  expect(dashed).not.toContain('stroke="#8290AA"');
});

it('gives the animated tick its size by style alone', () => {
  const svg = drawIcon(<TickAnimated size={40} />);
  const { width, height } = getComputedStyle(svg);
  expect([width, height]).toEqual(['40px', '40px']);
  // The full list of names rules out width, height and an inline style, so the 40 pixels come
  // through the class.
  expect(svg.getAttributeNames().sort()).toEqual(['class', 'viewBox', 'xmlns']);
});

it('finds each icon under one short name', () => {
  // Vite replaces this call while it builds, so the pattern has to be a literal. It leaves out the
  // tests beside the icons, as "icons" goes on with a small letter.
  const modules = import.meta.glob<object>('./{icon-,icon[A-Z],Icon}*.tsx', { eager: true });
  const drawn = new Set(Object.values(modules).flatMap((module) => Object.values(module)));
  expect(new Set(Object.values(Icons))).toEqual(drawn);
  // Sets hide duplicates, so a second name for the same icon shows up here alone. The number
  // changes with every icon added or removed.
  expect(Object.keys(Icons)).toHaveLength(122);
});

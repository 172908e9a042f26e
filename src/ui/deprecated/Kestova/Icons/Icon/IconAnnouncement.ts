/*
 * Draws a megaphone from three outlines, its oval mouth, its body and its handle, all 1.5 units
 * wide.
 */
import { createIcon } from './createIcon';

export default createIcon('IconAnnouncement', [
  {
    d: 'M17 4.75a2.25 5.75 0 1 0 0 11.5 2.25 5.75 0 0 0 0-11.5z',
    stroke: '#344765',
    strokeWidth: 1.5,
  },
  {
    d: 'M17 4.75 6.7 7.87a2.75 2.75 0 0 0 0 5.26L17 16.25',
    stroke: '#344765',
    strokeWidth: 1.5,
  },
  { d: 'M7.75 13.45v3.8a2 2 0 0 0 4 0v-2.59', stroke: '#344765', strokeWidth: 1.5 },
]);

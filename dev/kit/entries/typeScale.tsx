/*
 * Draws one sample line for each style object in the exports of the Typography module, with one
 * state per export.
 */
import * as Typography from '@/ui/deprecated/Kestova/Typography';
import type { TypeStyle } from '@/ui/deprecated/Kestova/Typography/typeStyles';
import type { Entry } from '../Entry';

/**
 * String members give null, so that nothing but objects reaches the style prop.
 */
const draw = (styles: Record<string, TypeStyle | string>) =>
  Object.entries(styles).map(([name, style]) =>
    typeof style === 'string' ? null : (
      <span key={name} style={style}>
        Friday’s timer ran 7:45 h
      </span>
    ),
  );

export default {
  title: 'Type scale',
  group: 'Foundation',
  states: Object.fromEntries(
    Object.entries(Typography).map(([member, styles]) => [member, draw(styles)]),
  ),
} satisfies Entry;

/*
 * Draws a button for each tooltip theme and ties a shared tooltip to it once it is mounted.
 */
import { useEffect, useRef } from 'react';
import { createSharedTooltips } from '@/ui/deprecated/Chart/createSharedTooltips';
import type { Entry } from '../Entry';

const Mark = ({ theme }: { theme: string }) => {
  const mark = useRef<HTMLButtonElement>(null);
  // Has to be an effect, since the map is keyed by the button's element, which exists only after
  // mounting.
  useEffect(() => {
    if (!mark.current) return;
    const tooltips = new Map([[mark.current, <span key={theme}>Scheduled 58h</span>]]);
    // The arrow of "insight" is drawn for that side alone.
    const placement = theme === 'insight' ? 'right' : 'top';
    // `destroy` is the effect's clean-up: it runs when the theme changes or the button leaves,
    // before new tooltips are made.
    return createSharedTooltips(tooltips, { delay: 75, placement, theme }).destroy;
  }, [theme]);
  return (
    <button ref={mark} type="button" style={{ width: 180 }}>
      {theme || 'none'}
    </button>
  );
};

const toMark = (theme: string) => <Mark key={theme} theme={theme} />;

export default {
  title: 'Tooltips of charts',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    plain: ['', 'milestone-header', 'more-filters', 'task-chain', 'insight'].map(toMark),
    'in one colour': ['hover', 'hint', 'task-edit-modes', 'clear'].map(toMark),
    'for menus': ['tavro-nav-dropdown', 'menu datepicker', 'menu-E400', 'menu-E300'].map(toMark),
  },
} satisfies Entry;

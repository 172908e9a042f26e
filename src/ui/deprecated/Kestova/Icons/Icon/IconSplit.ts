/*
 * Draws two upright panels with a column of four dots between them, 4 units apart.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

/**
 * Undefined takes away the width that `line` sets, but leaves its round ends.
 */
const dot = { strokeWidth: undefined };

export default createIcon('IconSplit', [
  line('M5.75 4.75h1.5a1 1 0 0 1 1 1v12.5a1 1 0 0 1-1 1h-1.5a1 1 0 0 1-1-1V5.75a1 1 0 0 1 1-1z'),
  line('M16.75 4.75h1.5a1 1 0 0 1 1 1v12.5a1 1 0 0 1-1 1h-1.5a1 1 0 0 1-1-1V5.75a1 1 0 0 1 1-1z'),
  line('M12 5.5a.5.5 0 1 0 0 1 .5.5 0 0 0 0-1z', dot),
  line('M12 9.5a.5.5 0 1 0 0 1 .5.5 0 0 0 0-1z', dot),
  line('M12 13.5a.5.5 0 1 0 0 1 .5.5 0 0 0 0-1z', dot),
  line('M12 17.5a.5.5 0 1 0 0 1 .5.5 0 0 0 0-1z', dot),
]);

/*
 * Draws two task boxes with a plus at the lower right.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createTasksIcon } from './createTasksIcon';

export default createTasksIcon('IconTasksPlus', [line('M16.75 14.25v5'), line('M14.25 16.75h5')]);

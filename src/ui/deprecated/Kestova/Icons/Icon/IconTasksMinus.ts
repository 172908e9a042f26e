/*
 * Draws two task boxes with a minus at the lower right.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createTasksIcon } from './createTasksIcon';

export default createTasksIcon('IconTasksMinus', [line('M14.25 16.75h5')]);

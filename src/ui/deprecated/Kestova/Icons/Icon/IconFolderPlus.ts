/*
 * Draws a folder with a plus centred on 16.75, 16.75.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createFolderIcon } from './createFolderIcon';

export default createFolderIcon('IconFolderPlus', [line('M16.75 14.25v5'), line('M14.25 16.75h5')]);

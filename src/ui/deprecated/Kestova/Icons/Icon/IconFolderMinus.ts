/*
 * Draws a folder with a minus sign in its free corner.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createFolderIcon } from './createFolderIcon';

export default createFolderIcon('IconFolderMinus', [line('M14.25 16.75h5')]);

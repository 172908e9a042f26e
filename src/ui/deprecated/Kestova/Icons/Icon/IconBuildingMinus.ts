/*
 * Passes `createBuildingIcon` a minus sign for the lower right.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createBuildingIcon } from './createBuildingIcon';

export default createBuildingIcon('IconBuildingMinus', [line('M14.25 16.75h5')]);

/*
 * Passes `createBuildingIcon` a plus sign, centred like the minus of `IconBuildingMinus`.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createBuildingIcon } from './createBuildingIcon';

export default createBuildingIcon('IconBuildingPlus', [
  line('M16.75 14.25v5'),
  line('M14.25 16.75h5'),
]);

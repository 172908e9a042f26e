import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

// Half a unit high of the middle, so that the bars stay hollow on screens of one dot a pixel.
export default createIcon('IconDensityCompact', [
  line('M5.75 4.25h12.5a1 1 0 0 1 1 1v.5a1 1 0 0 1-1 1H5.75a1 1 0 0 1-1-1v-.5a1 1 0 0 1 1-1z'),
  line('M5.75 10.25h12.5a1 1 0 0 1 1 1v.5a1 1 0 0 1-1 1H5.75a1 1 0 0 1-1-1v-.5a1 1 0 0 1 1-1z'),
  line('M5.75 16.25h12.5a1 1 0 0 1 1 1v.5a1 1 0 0 1-1 1H5.75a1 1 0 0 1-1-1v-.5a1 1 0 0 1 1-1z'),
]);

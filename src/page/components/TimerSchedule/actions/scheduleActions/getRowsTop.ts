import type { ScheduleActionsProps } from '../ScheduleActionsProps';

/** In px: as much higher than its corner is the header. */
const BELOW_CORNER = 4;
const NAVIGATION_HEIGHT = 60;

/** How far below the window's top the rows begin. */
export const getRowsTop = ({
  cornerHeight,
  containerY = NAVIGATION_HEIGHT,
}: Pick<ScheduleActionsProps, 'cornerHeight' | 'containerY'>): number =>
  containerY + cornerHeight + BELOW_CORNER;

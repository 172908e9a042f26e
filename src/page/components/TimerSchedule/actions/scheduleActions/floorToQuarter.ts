/** Hours of the grid are placed to the quarter. */
export const floorToQuarter = (hours: number): number => Math.floor(hours * 4) / 4;

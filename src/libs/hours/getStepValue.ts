/** The step in hours of an hours field, for an increment in minutes. */
export const getStepValue = (timeIncrement: number): number => (timeIncrement === 6 ? 0.1 : 0.25);

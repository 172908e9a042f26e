import { FAINT_INK } from './drawingColors';

/** Where the tasks of a drawn day would be. */
export const FreePlaces = () =>
  [30.75, 61.75, 92.75].map((y) => (
    <rect
      key={y}
      x="11.75"
      y={y}
      width="81.5"
      height="26.5"
      rx="3"
      stroke={FAINT_INK}
      strokeWidth="1.5"
      strokeDasharray="4 4"
      strokeLinecap="round"
    />
  ));

import { Settings } from '@/ui/deprecated/Kestova/Animation';

export const COLOR_CHANGE = `background-color ${Settings.Duration.Short} ${Settings.Easing.InOutCurve}`;

/** How what has no ground of its own answers the pointer, wherever it lies on white. */
export const pointedAt = { ':hover': { background: '#eaf4fd' } };

import { setDefaultOptions } from 'date-fns';

/** The weekday (0 is Sunday) on which every week of date-fns starts that names no other. */
export function setLocaleWeekStart(weekday: number): void {
  const weekStartsOn = ([0, 1, 2, 3, 4, 5, 6] as const).find((day) => day === weekday) ?? 0;
  setDefaultOptions({ weekStartsOn });
}

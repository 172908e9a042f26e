import type { Day } from './readDay';

/** By how the window came to what it shows. */
export type Days = Record<'live' | 'caught up' | 'restarted', Day>;

/** What a window shows otherwise than the one that was just opened. */
export const listDifferences = (days: Days, who: 'live' | 'caught up') => {
  const lines: string[] = [];
  for (const [part, given] of Object.entries(days.restarted)) {
    const expected = [given].flat();
    const shown = [days[who][part as keyof Day]].flat();
    if (JSON.stringify(shown) === JSON.stringify(expected)) continue;
    const only = (one: string[], other: string[]) => one.filter((line) => !other.includes(line));
    const more = only(shown, expected);
    const less = only(expected, shown);
    const isOrder = more.length + less.length === 0;
    lines.push(
      `${part}, ${who}: ${isOrder ? `order ${JSON.stringify(shown)}` : JSON.stringify(more)}`,
      `${part}, restarted: ${JSON.stringify(isOrder ? expected : less)}`,
    );
  }
  return lines;
};

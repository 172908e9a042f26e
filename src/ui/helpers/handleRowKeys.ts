import type { KeyboardEvent } from 'react';

const STEPS: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 };

/** For rows that take the focus: arrows move it to their neighbours, Enter and Space press them. */
export const handleRowKeys = (event: KeyboardEvent<HTMLElement>) => {
  const row = event.currentTarget;
  if (event.target !== row) return;

  const step = STEPS[event.key];
  if (step) {
    const rows = [
      ...(row.parentElement?.querySelectorAll<HTMLElement>(':scope > [tabindex]') ?? []),
    ];
    rows.at((rows.indexOf(row) + step) % rows.length)?.focus();
  } else if (event.key === 'Enter' || event.key === ' ') row.click();
  else return;
  event.preventDefault();
};

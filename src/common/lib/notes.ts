import type { ReactNode } from 'react';
import { splitUsingBr } from './utils/splitUsingBr';

export { toDbFormat } from '@/libs/notes/toDbFormat';
export { toUiFormat } from '@/libs/notes/toUiFormat';

/** Lists of records carry only so much of each record's notes. */
export const NOTES_EXCERPT_LENGTH = 250;

export const isExcerpt = (notes: string | null | undefined): boolean =>
  notes?.length === NOTES_EXCERPT_LENGTH;

type Excerpt<Max> = { notes: string | null | undefined; max: Max };

/** Never ends within a character that takes two places, as emoji do. */
export const getNotesExcerpt = ({ notes, max }: Excerpt<number>): string =>
  (notes ?? '').slice(0, max).replace(/[\ud800-\udbff]$/, '');

export const getDisplayNotesExcerpt = ({
  notes,
  max = NOTES_EXCERPT_LENGTH,
}: Partial<Excerpt<number>>): ReactNode[] => splitUsingBr(getNotesExcerpt({ notes, max }));

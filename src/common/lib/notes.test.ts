import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { getDisplayNotesExcerpt, isExcerpt } from './notes';

test('notes as long as an excerpt count as one', () => {
  const lengths = [249, 250, 251];
  expect(lengths.map((length) => isExcerpt('x'.repeat(length)))).toEqual([false, true, false]);
});

test('an excerpt is shown line by line, and what looks like markup as text', () => {
  const excerpt = getDisplayNotesExcerpt({ notes: 'a\n<b>\n\nand more', max: 8 });
  expect(renderToStaticMarkup(excerpt)).toBe('a<br/>&lt;b&gt;<br/><br/>a');
  expect(getDisplayNotesExcerpt({ notes: 'go \u{1f680}', max: 4 })).toEqual(['go ']);
});

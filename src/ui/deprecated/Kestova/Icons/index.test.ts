// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import * as Icons from './index';

const modules = import.meta.glob<Record<string, unknown>>(
  ['./{Icon,Feature}/Icon*.{ts,tsx}', '!./**/*.css.ts'],
  { eager: true },
);

it('offers every icon under the name of its module, but for StatusAdd', () => {
  const icons = Object.entries(modules).map(([path, module]) => {
    const name = path.replace(/^.*\/|\.tsx?$/g, '');
    // An icon is the default export of its module or, failing that, the export named after the
    // file.
    return [name === 'IconStatusPlus' ? 'IconStatusAdd' : name, module.default ?? module[name]];
  });
  // The number has to change whenever an icon module is added or removed.
  expect(icons).toHaveLength(94);
  expect({ ...Icons }).toEqual(Object.fromEntries(icons));
});

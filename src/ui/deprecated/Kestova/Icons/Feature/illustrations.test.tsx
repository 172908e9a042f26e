/*
 * Renders each illustration to markup and checks that the gradients it refers to are defined
 * there.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, it } from 'vitest';
import type { FeatureIconProps } from './BaseIcon';

/**
 * The pattern takes in new illustrations by file name and passes over `BaseIcon` and
 * `FeatureGradient`.
 */
const modules = import.meta.glob<React.ComponentType<FeatureIconProps>>('./Icon*.tsx', {
  eager: true,
  import: 'default',
});

it.each(Object.entries(modules))('%s brings every gradient that it paints with', (_, Picture) => {
  const markup = renderToStaticMarkup(<Picture size={96} color="red" />);
  const used = [...markup.matchAll(/url\(#([^)]+)\)/g)].map(([, id]) => id);
  const brought = [...markup.matchAll(/<linearGradient id="([^"]+)"/g)].map(([, id]) => id);
  // Without this, a picture using no gradient would pass unnoticed.
  expect(used).not.toHaveLength(0);
  expect(brought).toEqual(expect.arrayContaining(used));
  expect(markup).toMatch(/^<svg[^>]* width="96" height="96" viewBox="0 0 48 48" fill="none">/);
  expect(markup).not.toContain('red');
});

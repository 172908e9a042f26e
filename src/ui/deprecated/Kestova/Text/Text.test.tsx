/*
 * Renders the text styles to static markup and checks the CSS that styled-components writes for
 * them.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import styled, { ServerStyleSheet } from 'styled-components';
import { expect, test } from 'vitest';
import { createTextColorCSS, Text } from '.';

/**
 * A new sheet for each call keeps the rules of one drawing out of the next. The tags are read
 * after rendering, which is what fills the sheet, and before `seal`, after which it gives none.
 */
const draw = (element: React.ReactNode) => {
  const sheet = new ServerStyleSheet();
  const markup = renderToStaticMarkup(sheet.collectStyles(element));
  const rules = sheet.getStyleTags();
  sheet.seal();
  return { markup, rules };
};

test('emphasis colours the text and nothing else', () => {
  const { markup, rules } = draw(<Text emphasis="low">since 9:00</Text>);
  expect(rules).toContain('{color:#8290AA;}');
  expect(markup).not.toContain('emphasis');
  // An undefined colour leaves the declaration empty, and it is dropped.
  expect(draw(<Text>since 9:00</Text>).rules).not.toContain('color:');
});

test('icons of every kind follow the colour of their block', () => {
  const Block = styled.div`${createTextColorCSS('var(--mood)')}`;
  const { rules } = draw(<Block />);
  expect(rules).toMatch(/\.\w+{color:var\(--mood\);}/);
  expect(rules).toMatch(/\.\w+ svg{--svg-icon-color:var\(--mood\);}/);
  expect(rules).toMatch(/\.\w+ svg \.stroke{stroke:var\(--mood\);}/);
  expect(rules).toMatch(/\.\w+ svg \.fill{fill:var\(--mood\);}/);
});

import { readdirSync, readFileSync } from 'node:fs';
import { i18n } from '@lingui/core';
import { generateMessageId } from '@lingui/message-utils/generateMessageId';
import { afterEach, expect, it, vi } from 'vitest';
import { getAccountTypeToLabelMap } from '../constants/accounts';
import { t } from './t';

afterEach(() => i18n.loadAndActivate({ locale: 'en', messages: {} }));

it('gives the English text, quietly, before any language is active', () => {
  const warn = vi.spyOn(console, 'warn');
  expect(t('a1', 'Can’t stop {name}’s timer', { name: 'Ada' })).toBe('Can’t stop Ada’s timer');
  expect(t('a2', '{count, plural, one {# entry} other {# entries}}', { count: 2 })).toBe(
    '2 entries',
  );
  expect(warn).not.toHaveBeenCalled();
});

it('follows the active language at every call, and falls back entry by entry', () => {
  i18n.loadAndActivate({ locale: 'de', messages: { U3pytU: 'Verwaltung', OvoEq7: '' } });
  expect(getAccountTypeToLabelMap()).toMatchObject({ 2: 'Verwaltung', 4: 'Member' });

  i18n.loadAndActivate({ locale: 'fr', messages: { U3pytU: 'Gestion' } });
  expect(getAccountTypeToLabelMap()[2]).toBe('Gestion');
});

it('is called with the ids that a catalog made from the sources has', () => {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' });
  const calls = files
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
    .flatMap((file) => [
      ...readFileSync(`src/${file}`, 'utf8').matchAll(/\bt\(\s*'([^']+)',\s*(['"])(.+?)\2/g),
    ]);
  expect(calls.length).toBeGreaterThan(100);
  const wrong = calls.filter(([, id, , text = '']) => generateMessageId(text) !== id);
  expect(wrong.map(([, , , text = '']) => `${text}: ${generateMessageId(text)}`)).toEqual([]);
});

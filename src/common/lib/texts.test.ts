import { expect, test } from 'vitest';
import { formatCurrency, getIsCurrencyPrefix } from './currency';
import { removeEmoji, removeOnlyEmoji } from './emoji';
import { getErrorMessageFromException } from './getErrorMessageFromException';
import { sanitize } from './security';

test.each([
  [' Moon landing \u{1f680} ', 'Moon landing'],
  ['a \u2013 b \u201cc\u201d', 'a  b c'],
  ['\u2764\ufe0f', '\ufe0f'],
  ['日本 café', '日本 café'],
  [undefined, undefined],
])('removeEmoji %j', (text, result) => {
  expect(removeEmoji(text)).toBe(result);
});

test.each([
  ['🗓🛠👩🏽‍🚀❤️‍🔥🏳️‍🌈✌🏽🇩🇪🏴󠁧󠁢󠁥󠁮󠁧󠁿\ue415', ''],
  ['👨‍⚕🤷🏽‍♀❤‍🔥 Ward 1️⃣ #⃣', 'Ward 1 #'],
  ['“a” → b™ ★ #1* ≤ ½', '“a” → b™ ★ #1* ≤ ½'],
  ['क्‍ष می‌خواهم 見積・', 'क्‍ष می‌خواهم 見積・'],
])('removeOnlyEmoji %j', (text, result) => {
  expect(removeOnlyEmoji(`${text} ✅`)).toBe(result);
});

test('markup is escaped', () => {
  expect(sanitize(`a < b & "c" '/\``)).toBe('a &lt; b &amp; &quot;c&quot; &#x27;&#x2F;&grave;');
});

test.each([
  ['Too long', 'Too long'],
  [new Error('Taken'), 'Taken'],
  [[{ field: 'name' }, { message: 'Name missing' }], 'Name missing'],
  [{ message: 'SQL state 42', status: 500 }, 'An error occurred'],
  [new Error('<html>Bad gateway</html>'), 'An error occurred'],
  [{ message: '' }, 'An error occurred'],
  [undefined, 'An error occurred'],
])('the message of %j', (error, message) => {
  expect(getErrorMessageFromException(error)).toBe(message);
});

test('currency texts follow the locale, and have no sign without a currency', () => {
  expect(formatCurrency(1234.5, 'en-US', 'USD')).toBe('$1,234.5');
  expect(formatCurrency(-10, 'en-US', 'XXX')).toBe('-10');
  expect(formatCurrency(10, 'de-DE', 'XXX')).toBe('10');
  expect(formatCurrency(10, 'en-US@posix', 'USD')).toContain('10');
  expect(getIsCurrencyPrefix('en-US')).toBe(true);
  expect(getIsCurrencyPrefix('de-DE')).toBe(false);
});

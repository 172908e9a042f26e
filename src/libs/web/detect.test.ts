import { expect, test } from 'vitest';
import { detectBrowser, detectPlatform } from './detect';

test.each([
  ['MacIntel', 'mac'],
  ['iPad', 'ios'],
  ['Win32', 'win'],
  ['Linux x86_64', undefined],
])('the platform text %s is %s', (text, kind) => expect(detectPlatform(text)).toBe(kind));

test.each([
  ['Chrome/140.0 Safari/537.36 Edge/18', 'edge'],
  ['Version/17.0 Safari/605.1.15', 'safari'],
  ['Chrome/140.0.0.0 Safari/537.36', 'chrome'],
  ['Android 4.4; Version/4.0 Mobile Safari/534.30', undefined],
  ['Gecko/20100101 Firefox/143.0', 'firefox'],
  ['Trident/7.0; rv:11.0', 'ie'],
])('the browser text %s is %s', (text, kind) => expect(detectBrowser(text)).toBe(kind));

// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { getIsCurrentPageASharedLink, getSharedPageLinkToken } from './sharedLink';

test.each([
  ['/share/abc', true, 'abc'],
  ['/share/', true, ''],
  ['/share', true, undefined],
  ['/shared/abc', false, undefined],
  ['/', false, undefined],
])('the path %s is a shared link: %s, with the token %s', (path, isShared, token) => {
  window.history.replaceState(null, '', path);
  expect(getIsCurrentPageASharedLink()).toBe(isShared);
  expect(getSharedPageLinkToken()).toBe(token);
});

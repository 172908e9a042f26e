// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { DEFAULT_AVATAR_URL } from '@/libs/constants/avatar';
import { getViewIdFromSearchParams } from './getViewIdFromSearchParams';
import {
  appendFilter,
  encode,
  getSubdomainPath,
  isPlaceholderAvatar,
  redirectToSubdomainIfNeeded,
  signOut,
} from './url';

const replace = vi.fn();
const assign = vi.fn();

beforeEach(() => {
  vi.spyOn(config, 'isFeature', 'get').mockReturnValue(false);
  vi.stubGlobal('location', {
    protocol: 'https:',
    host: 'acme.tavro.example:8080',
    hostname: 'acme.tavro.example',
    href: 'https://acme.tavro.example:8080/people?x=1',
    replace,
    assign,
  });
});

test.each([
  ['?view=42', 42],
  ['q=1&view=7a', 7],
  ['?view=', null],
  ['', null],
])('the view of %j is %j', (search, id) => {
  expect(getViewIdFromSearchParams(search)).toBe(id);
});

test('a query string tells commas in a text from those between texts', () => {
  expect(encode({ 'a b': 'x,y z', list: ['1,2', '3'], n: 5, on: true, none: undefined })).toBe(
    'a%20b=x%7C%7Cy%20z&list=1%7C%7C2%2C3&n=5&on=true',
  );
});

test('a path on another company’s subdomain is a whole address', () => {
  expect(getSubdomainPath('/reports', 'acme')).toBe('/reports');
  expect(getSubdomainPath('/reports', 'Acme')).toBe('https://Acme.tavro.example:8080/reports');
  expect(getSubdomainPath('', 'other')).toBe('https://other.tavro.example:8080/people?x=1');
});

test('the page leaves only for another subdomain', () => {
  expect(redirectToSubdomainIfNeeded('ACME')).toBe(false);
  expect(redirectToSubdomainIfNeeded('')).toBe(false);
  expect(redirectToSubdomainIfNeeded('other', false, '/people')).toBe(true);
  expect(assign.mock.calls).toEqual([['https://other.tavro.example:8080/people']]);
  expect(replace).not.toHaveBeenCalled();
});

test('signing out tells the other pages and leaves for the sign-out page', () => {
  localStorage.setItem('currentCompanyId', '12');
  signOut();
  expect(localStorage.getItem('currentCompanyId')).toBe('');
  expect(localStorage.getItem('sign-out-event')).toBeTruthy();
  expect(assign.mock.calls).toEqual([['/logout']]);
});

test('the default picture counts as none, and a filter goes over the query', () => {
  expect([undefined, '', DEFAULT_AVATAR_URL, '/a.png'].map(isPlaceholderAvatar)).toEqual([
    true,
    true,
    true,
    false,
  ]);
  expect(appendFilter({ view: 3 }, { pathname: '/', query: { view: 1, q: 'x' } })).toEqual({
    pathname: '/',
    query: { view: 3, q: 'x' },
  });
});

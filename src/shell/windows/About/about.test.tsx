import { renderToStaticMarkup } from 'react-dom/server';
import { afterEach, expect, it, vi } from 'vitest';
import { About } from './about';

afterEach(() => vi.useRealTimers());

it('names the build, and the year as it is in UTC', () => {
  vi.stubGlobal('__APPLICATION__', { version: '2.0.1' });
  vi.stubGlobal('location', { search: '?ARCHITECTURE=x64' });
  vi.useFakeTimers({ now: new Date('2027-01-01T04:00:00+05:00') });
  const page = renderToStaticMarkup(<About />);
  expect(page).toContain('>Version x64-2.0.1 (local)<');
  expect(page).toContain('>© 2026 Tavro<');
});

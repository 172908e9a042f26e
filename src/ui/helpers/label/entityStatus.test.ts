import { i18n } from '@lingui/core';
import { afterEach, expect, it } from 'vitest';
import { IconStatusDraft } from '@/ui/components/StatusIcons/StatusIcons';
import { getEntityStatusIcon } from './getEntityStatusIcon';
import { getEntityStatusLabel } from './getEntityStatusLabel';

afterEach(() => i18n.loadAndActivate({ locale: 'en', messages: {} }));

it('names each status in the active language, and nothing else', () => {
  expect([0, 1, 2, 3, undefined].map((status) => getEntityStatusLabel(status))).toEqual([
    'Draft',
    'Tentative',
    'Confirmed',
    undefined,
    undefined,
  ]);
  i18n.loadAndActivate({ locale: 'de', messages: { eneWvv: 'Entwurf' } });
  expect(getEntityStatusLabel(0)).toBe('Entwurf');
});

it('gives the component of the status icon', () => {
  expect(getEntityStatusIcon(0)).toBe(IconStatusDraft);
  expect(getEntityStatusIcon(3 as number)).toBeUndefined();
});

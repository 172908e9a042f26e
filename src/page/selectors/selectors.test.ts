/*
 * Checks the page's own selectors against the shared ones and on a small hand-made list of
 * regions.
 */
import { expect, test } from 'vitest';
import { getProjectsOptions as getColoredOptions } from '@/common/selectors/projects';
import { createCompanyStore } from '@/common/store/testing/createCompanyStore';
import { getDefaultRegion, getProjectsOptions, getPublicHolidaysOptions } from '.';

test('the page’s project options are the shared ones without their colour', () => {
  const state = createCompanyStore('Anton').getState();
  const colored = getColoredOptions(state).flatMap(({ options }) => options);
  // Without this, two empty lists would be equal and the test would prove nothing.
  expect(colored.length).toBeGreaterThan(0);
  expect(getProjectsOptions(state).flatMap(({ options }) => options)).toEqual(
    colored.map(({ color, ...option }) => option),
  );
});

test('regions are offered by name in any case, and the first one is the default of a list without', () => {
  const regions = ['beta', 'Alpha', 'alpha'].map((name, region_id) => ({
    region_id,
    name,
    is_default: 0 as const,
  }));
  const publicHolidays = { regions, loadState: 'LOADED' } as const;
  // The ids are the indexes above. In lower case `Alpha` (1) and `alpha` (2) are equal, so they
  // keep their order, and `beta` (0) comes last.
  expect(getPublicHolidaysOptions({ publicHolidays }).map(({ value }) => value)).toEqual([1, 2, 0]);
  expect(getDefaultRegion({ publicHolidays })).toBe(regions[0]);
});

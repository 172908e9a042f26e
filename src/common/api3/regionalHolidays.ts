import type { PublicHolidayRegion } from '@/libs/types/publicHolidayRegion';
import { operationsOf } from './operationsOf';

type RegionId = PublicHolidayRegion['region_id'];
type ExistingRegion = Partial<PublicHolidayRegion> & { region_id: RegionId };
type RegionHoliday = { region_holiday_id?: number; [field: string]: unknown };

type RegionalHolidayOperations = {
  getPublicHolidays: () => Promise<PublicHolidayRegion[]>;
  getRegionalHolidays: (country: string, region: string) => Promise<RegionHoliday[]>;
  createRegionalHolidays: (region: Partial<PublicHolidayRegion>) => Promise<PublicHolidayRegion>;
  updateRegionalHolidays: (region: ExistingRegion) => Promise<PublicHolidayRegion>;
  deleteRegionalHolidays: (regionId: RegionId) => Promise<unknown>;
  createCustomRegionalHoliday: (
    regionId: RegionId,
    holiday: RegionHoliday,
  ) => Promise<RegionHoliday>;
  updateCustomRegionalHoliday: (
    regionId: RegionId,
    holiday: RegionHoliday,
  ) => Promise<RegionHoliday>;
  deleteCustomRegionalHoliday: (regionId: RegionId, holiday: RegionHoliday) => Promise<unknown>;
};

const REGIONS = 'holidays/regions';

const customPath = (regionId: RegionId, { region_holiday_id }: RegionHoliday) =>
  `${REGIONS}/${regionId}/custom/${region_holiday_id}`;

export const regionalHolidays = operationsOf<RegionalHolidayOperations>({
  getPublicHolidays: { verb: 'get', at: 'v3', path: REGIONS },
  getRegionalHolidays: {
    verb: 'get',
    at: 'v3',
    path: (country, region) => `${REGIONS}/${country}/${region}`,
  },
  createRegionalHolidays: { verb: 'post', at: 'v3', path: REGIONS, payload: (region) => region },
  updateRegionalHolidays: {
    verb: 'put',
    at: 'v3',
    path: ({ region_id }) => `${REGIONS}/${region_id}`,
    payload: (region) => region,
  },
  deleteRegionalHolidays: { verb: 'del', at: 'v3', path: (regionId) => `${REGIONS}/${regionId}` },
  createCustomRegionalHoliday: {
    verb: 'post',
    at: 'v3',
    path: (regionId) => `${REGIONS}/${regionId}/custom`,
    payload: (_regionId, holiday) => holiday,
  },
  updateCustomRegionalHoliday: {
    verb: 'put',
    at: 'v3',
    path: customPath,
    payload: (_regionId, holiday) => holiday,
  },
  deleteCustomRegionalHoliday: { verb: 'del', at: 'v3', path: customPath },
});

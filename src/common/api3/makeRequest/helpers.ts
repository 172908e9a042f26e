import { isObject, isRecord } from '@/libs/utils/records';
import {
  API3_BASE_URI,
  RESOURCES_WITH_TOKEN_AUTH,
  SETTINGS_BASE_URI,
  SETTINGS_RESOURCES,
  TOP_LEVEL_RESOURCES,
} from './constants';

export const getBaseOrigin = (preventRelativeHostname: boolean, appHostname: string): string =>
  preventRelativeHostname ? `${appHostname}/` : '/';

export const getApi3Origin = (preventRelativeHostname: boolean, appHostname: string): string =>
  `${getBaseOrigin(preventRelativeHostname, appHostname)}${API3_BASE_URI}`;

export const getSettingsOrigin = (apiHostname: string): string =>
  `${apiHostname}/${SETTINGS_BASE_URI}`;

/** Where a resource is served, and whether it takes the bearer token. */
export const getEndpointConfig = (
  preventRelativeHostname: boolean,
  appHostname: string,
  apiHostname: string,
  resource = '',
): { apiOrigin: string; shouldUseAccessToken: boolean } => {
  const shouldUseAccessToken = RESOURCES_WITH_TOKEN_AUTH.includes(resource);
  if (SETTINGS_RESOURCES.includes(resource)) {
    return { apiOrigin: getSettingsOrigin(apiHostname), shouldUseAccessToken };
  }
  if (TOP_LEVEL_RESOURCES.includes(resource)) {
    const apiOrigin = getBaseOrigin(preventRelativeHostname, appHostname);
    return { apiOrigin, shouldUseAccessToken };
  }
  const apiOrigin = getApi3Origin(preventRelativeHostname, appHostname);
  return { apiOrigin, shouldUseAccessToken: true };
};

const isNumeric = (key: string) => key.trim() !== '' && !Number.isNaN(Number(key));

/** Flattens a list of field errors into one record of their fields. */
export const normalizeServerError = (body: unknown): unknown => {
  if (!isObject(body) || !Object.keys(body).some(isNumeric)) return body;
  const fields = Object.entries(body).map(([key, value]) =>
    isRecord(value) ? value : { [key]: value },
  );
  return Object.assign({}, ...fields);
};

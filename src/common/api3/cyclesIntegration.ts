import { useQuery } from '@tanstack/react-query';
import { FeatureFlag } from '@/libs/featureFlags/FeatureFlag';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import { MakeRequestPagination, makeRequest } from './makeRequest/makeRequest';
import { LINEAR_CYCLES_INTEGRATION_CONFIG_RESYNC_PATH, Resources } from './Resources';

/** Settings of the outside issue tracker's cycles; only stored ones have a version. */
export type LinearCyclesIntegrationConfig = {
  active?: boolean;
  version?: number;
  [field: string]: unknown;
};

const resource = Resources.LinearCyclesIntegrationConfig;

export const getLinearCyclesIntegrationConfig =
  async (): Promise<LinearCyclesIntegrationConfig | null> => {
    const settings = await makeRequest<LinearCyclesIntegrationConfig | undefined>({
      resource,
      method: 'GET',
      pagination: MakeRequestPagination.Off,
    });
    return settings ?? null;
  };

export const upsertLinearCyclesIntegrationConfig = (data: LinearCyclesIntegrationConfig) =>
  makeRequest<LinearCyclesIntegrationConfig>({
    resource,
    method: data.version === undefined ? 'POST' : 'PUT',
    data,
  });

export const deleteLinearCyclesIntegrationConfig = (data: LinearCyclesIntegrationConfig) =>
  makeRequest({ resource, method: 'DELETE', data });

export const resyncLinearCyclesIntegrationConfig = (data: LinearCyclesIntegrationConfig) =>
  makeRequest({ resource: LINEAR_CYCLES_INTEGRATION_CONFIG_RESYNC_PATH, method: 'POST', data });

/** Shows no settings while the integration's flag is off. */
export const useLinearCyclesIntegrationConfig = () => {
  const { data = null, isLoading } = useQuery({
    queryKey: [resource],
    queryFn: getLinearCyclesIntegrationConfig,
  });
  return featureFlags.isFeatureEnabled(FeatureFlag.LinearIntegration)
    ? { linearCyclesIntegrationConfig: data, isLoading }
    : { linearCyclesIntegrationConfig: null, isLoading: false };
};

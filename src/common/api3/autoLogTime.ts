/*
 * Reads and saves the settings for logging time automatically. The service keeps the switch as
 * `active`, a number when sent, while callers work with the boolean `isActive`; one function
 * converts in each direction, and both operations return the callers' form.
 */
import { AutoLogTimeFrequency, type AutoLogTimeSettings } from '@/libs/types/autoLogTime';
import { HttpError, MakeRequestPagination, makeRequest } from './makeRequest/makeRequest';

export type SanitizedAutoLogTimeSettings = Omit<AutoLogTimeSettings, 'active'> & {
  isActive: boolean;
};

/**
 * Callers receive this very object rather than a copy, so it must not be changed in place.
 */
export const defaultInitialAutoLogTimeSettings: SanitizedAutoLogTimeSettings = {
  isActive: false,
  frequency: AutoLogTimeFrequency.week,
  interval: 1,
};

export const sanitizeAutoLogTimeSettingsPayload = ({
  active,
  interval,
  frequency,
}: AutoLogTimeSettings): SanitizedAutoLogTimeSettings => ({
  isActive: Boolean(active),
  interval,
  frequency,
});

export const sanitizeAutoLogTimeSettingsRequest = ({
  isActive,
  interval,
  frequency,
}: SanitizedAutoLogTimeSettings): AutoLogTimeSettings => ({
  active: isActive ? 1 : 0,
  interval,
  frequency,
});

const resource = 'auto-log-time';

const getAutoLogTimeSettings = async (): Promise<SanitizedAutoLogTimeSettings> => {
  try {
    // Awaited inside the `try`, because a promise returned unawaited would reject outside it and
    // the 404 would never be caught.
    const settings = await makeRequest<AutoLogTimeSettings>({
      resource,
      method: 'GET',
      pagination: MakeRequestPagination.Off,
    });
    return sanitizeAutoLogTimeSettingsPayload(settings);
  } catch (error) {
    // The answer for a company that has never saved its settings.
    if (error instanceof HttpError && error.status === 404)
      return defaultInitialAutoLogTimeSettings;
    throw error;
  }
};

const postAutoLogTimeSettings = async (
  settings: SanitizedAutoLogTimeSettings,
): Promise<SanitizedAutoLogTimeSettings> => {
  const saved = await makeRequest<AutoLogTimeSettings>({
    resource,
    method: 'POST',
    data: sanitizeAutoLogTimeSettingsRequest(settings),
  });
  // Returns what the service answered, not the settings that were passed in.
  return sanitizeAutoLogTimeSettingsPayload(saved);
};

export const autoLogTime = { getAutoLogTimeSettings, postAutoLogTimeSettings };

import { useRef } from 'react';
import { useSafeContext } from '@/libs/hooks/useSafeContext';
import { logEvent } from '@/libs/web/analytics/analytics';
import { AuthContext } from '../../contexts/auth/AuthContext';

export interface TeamSelectionOptions {
  onSelected?: (companyId: number) => unknown;
  /** Stores the choice alone, for a page that is reloaded right after. */
  isSwitchingTeams?: boolean;
}

/**
 * Gives the function that selects a company once, however often it is asked for. It resolves with
 * false after a failure, which can be tried again.
 */
export const useTeamSelection = ({ onSelected, isSwitchingTeams }: TeamSelectionOptions) => {
  const { selectCompany, setLoadingCompany } = useSafeContext(AuthContext, 'AuthContext');
  const lastStarted = useRef<{ companyId: number }>(undefined);

  return async (companyId: number): Promise<boolean> => {
    if (lastStarted.current?.companyId === companyId) return true;
    const selection = { companyId };
    // A later choice overtakes this one, which is rejected then.
    const isInForce = () => lastStarted.current === selection;

    lastStarted.current = selection;
    setLoadingCompany(companyId);
    try {
      await selectCompany(companyId, isSwitchingTeams);
      if (!isInForce()) return true;
      if (onSelected) {
        logEvent('SWITCH_TEAM', { selectedCompanyId: companyId });
        await onSelected(companyId);
      }
      setLoadingCompany(null);
      return true;
    } catch {
      if (!isInForce()) return true;
      lastStarted.current = undefined;
      setLoadingCompany(null);
      return false;
    }
  };
};

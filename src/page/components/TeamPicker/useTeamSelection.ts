import { useRef, useState } from 'react';
import { useSafeContext } from '@/libs/hooks/useSafeContext';
import { logEvent } from '@/libs/web/analytics/analytics';
import { AuthContext } from '../../contexts/auth/AuthContext';

export interface TeamSelectionOptions {
  onSelected?: (companyId: number) => unknown;
  /** Stores the choice alone, for a page that is reloaded right after. */
  isSwitchingTeams?: boolean;
}

/** Selects a company once, however often it is asked for; after a failure it can be tried again. */
export const useTeamSelection = ({ onSelected, isSwitchingTeams }: TeamSelectionOptions) => {
  const { selectCompany, setLoadingCompany } = useSafeContext(AuthContext, 'AuthContext');
  const lastStarted = useRef<{ companyId: number }>(undefined);
  const [failedCompanyId, setFailedCompanyId] = useState<number>();

  const select = async (companyId: number) => {
    if (lastStarted.current?.companyId === companyId) return;
    const selection = { companyId };
    // A later choice overtakes this one, which is rejected then.
    const isInForce = () => lastStarted.current === selection;

    lastStarted.current = selection;
    setLoadingCompany(companyId);
    try {
      await selectCompany(companyId, isSwitchingTeams);
      if (!isInForce()) return;
      if (onSelected) {
        logEvent('SWITCH_TEAM', { selectedCompanyId: companyId });
        await onSelected(companyId);
      }
      setLoadingCompany(null);
    } catch {
      if (!isInForce()) return;
      lastStarted.current = undefined;
      setLoadingCompany(null);
      setFailedCompanyId(companyId);
    }
  };

  return { select, failedCompanyId, forgetFailure: () => setFailedCompanyId(undefined) };
};

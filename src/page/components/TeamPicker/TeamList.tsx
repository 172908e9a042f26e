import { useState } from 'react';
import { getAccountByCompanyId } from '@/common/lib/getAccountByCompanyId';
import { useSafeContext } from '@/libs/hooks/useSafeContext';
import { t } from '@/libs/i18n/t';
import { isolateName } from '@/libs/utils/strings';
import { SpinnerContainer } from '@/ui/deprecated/Button/styles';
import { visuallyHidden } from '@/ui/deprecated/Checkbox/visuallyHidden.css';
import SpinnerIcon from '@/ui/deprecated/Icons/icon-spinner';
import { AuthContext } from '../../contexts/auth/AuthContext';
import { getRequiredSignIn } from '../../contexts/auth/getRequiredSignIn';
import { useHasLasted } from '../../hooks/useHasLasted';
import { WholeWords } from '../WholeWords';
import { getSignInDemand } from './getSignInDemand';
import { TeamCard } from './TeamCard';
import { failure, list, team, underWay } from './teamPicker.css';
import { type TeamSelectionOptions, useTeamSelection } from './useTeamSelection';

/** Milliseconds in which a team opens as a rule. */
const MOMENT = 500;

type Answer = { companyId: number; message: string };

const bringIntoView = (element: HTMLElement | null) =>
  element?.scrollIntoView?.({ block: 'nearest' });

export const TeamList = (options: TeamSelectionOptions) => {
  const auth = useSafeContext(AuthContext, 'AuthContext');
  const { account, accounts, signedInType, setCompanyToNavigateAfterMagicLink } = auth;
  const isSlow = useHasLasted(Boolean(auth.loadingCompany), MOMENT);
  /** To the last press, when it opened no team. */
  const [answer, setAnswer] = useState<Answer>();
  const select = useTeamSelection(options);

  const choose = async (companyId: number) => {
    setAnswer(undefined);
    const entry = getAccountByCompanyId(accounts, companyId);
    if (!entry) return;
    const name = entry.company.company_name;
    const required = getRequiredSignIn(entry, { account, signedInType });
    if (required === 'saml') setCompanyToNavigateAfterMagicLink(companyId);
    if (required) {
      setAnswer({ companyId, message: getSignInDemand(required, name) });
    } else if (!(await select(companyId))) {
      const company = isolateName(name);
      const message = t('GLJOeh', '{company} couldn’t be opened. Try again.', { company });
      setAnswer({ companyId, message });
    }
  };

  return (
    <div className={list}>
      {accounts.map(({ company }) => (
        <div key={company.company_id} className={team}>
          <TeamCard company={company} onCompanySelect={choose} />
          {isSlow && auth.loadingCompany === company.company_id && (
            <p ref={bringIntoView} role="status" className={underWay}>
              <SpinnerContainer>
                <SpinnerIcon size={16} />
              </SpinnerContainer>
              <span className={visuallyHidden}>
                {t('lfq806', 'Opening {company}…', { company: isolateName(company.company_name) })}
              </span>
            </p>
          )}
          {answer?.companyId === company.company_id && (
            <p ref={bringIntoView} role="alert" className={failure}>
              <WholeWords text={answer.message} />
            </p>
          )}
        </div>
      ))}
    </div>
  );
};

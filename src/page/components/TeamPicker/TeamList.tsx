import { useSafeContext } from '@/libs/hooks/useSafeContext';
import { t } from '@/libs/i18n/t';
import { AuthContext } from '../../contexts/auth/AuthContext';
import { getAccountByCompanyId } from '../../contexts/auth/getAccountByCompanyId';
import { getRequiredSignIn } from '../../contexts/auth/getRequiredSignIn';
import { TeamCard } from './TeamCard';
import { failure, list } from './teamPicker.css';
import { type TeamSelectionOptions, useTeamSelection } from './useTeamSelection';

export const TeamList = (options: TeamSelectionOptions) => {
  const { account, accounts, signedInType, setCompanyToNavigateAfterMagicLink } = useSafeContext(
    AuthContext,
    'AuthContext',
  );
  const { select, failedCompanyId, forgetFailure } = useTeamSelection(options);
  const failed = failedCompanyId && getAccountByCompanyId(accounts, failedCompanyId);

  const choose = (companyId: number) => {
    forgetFailure();
    const entry = getAccountByCompanyId(accounts, companyId);
    if (!entry) return;
    const required = getRequiredSignIn(entry, { account, signedInType });
    if (required === 'saml') setCompanyToNavigateAfterMagicLink(companyId);
    if (!required) void select(companyId);
  };

  return (
    <div className={list}>
      {failed && (
        <p role="alert" className={failure}>
          {t('GLJOeh', '{company} couldn’t be opened. Try again.', {
            company: failed.company.company_name,
          })}
        </p>
      )}
      {accounts.map(({ company }) => (
        <TeamCard key={company.company_id} company={company} onCompanySelect={choose} />
      ))}
    </div>
  );
};

import type { ComponentProps } from 'react';
import AvatarGroup from '@/common/components/AvatarGroup';
import type { AccountEntryCompany } from '@/libs/types/accountEntry';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { card, counts, name } from './teamPicker.css';

interface TeamCardProps {
  className?: string;
  company: AccountEntryCompany;
  onCompanySelect?: (companyId: number) => void;
  avatarSize?: ComponentProps<typeof AvatarGroup>['size'];
}

/** The service gives some counts as text. */
const count = (amount: number | string, one: string, many: string) =>
  `${amount} ${Number(amount) === 1 ? one : many}`;

export const TeamCard = ({
  className,
  company,
  onCompanySelect,
  avatarSize = 'xs',
}: TeamCardProps) => (
  <button
    type="button"
    className={joinClasses(card, className)}
    onClick={() => onCompanySelect?.(company.company_id)}
  >
    <h3 className={name}>{company.company_name}</h3>
    <p className={counts}>
      {`${count(company.project_count, 'Project', 'Projects')} / ${count(company.people_count, 'Person', 'People')}`}
    </p>
    <AvatarGroup avatarImage max={4} size={avatarSize} people={company.accounts.list} />
  </button>
);

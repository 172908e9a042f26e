import { type ReactNode, useEffect, useRef } from 'react';
import { AccountType } from '@/libs/constants/accounts';
import type { AccountEntry, AccountEntryColleague } from '@/libs/types/accountEntry';
import { CompanySelect } from '@/page/routes/CompanySelect';
import type { Entry } from '../Entry';
import { FACES } from '../faces';
import { SignedInFrame } from '../SignedInFrame';

const teamOf = (
  id: number,
  name: string,
  projects: number,
  people: AccountEntryColleague[],
): AccountEntry => ({
  account: {
    id,
    name: 'Ola Madsen',
    email: 'ola@harbourlane.example',
    account_type_id: AccountType.Member,
    department_filter: null,
    login_method: 1,
    access: 0,
  },
  company: {
    company_id: id,
    company_name: name,
    company_prefs: {},
    sso_required: null,
    uuid: '',
    domains: null,
    project_count: projects,
    people_count: people.length,
    accounts: { list: people },
  },
  token: { access_token: '', exp: 0 },
});

const accounts = [
  teamOf(10, 'Harbour Lane', 6, [...FACES, { name: 'Ben Ito' }, { name: 'Ola Madsen' }]),
  teamOf(20, 'Pier Nine', 1, [{ name: 'Ola Madsen' }]),
];
const onboarding = { completed: true };

/** Presses the first team. */
const Chosen = ({ children }: { children: ReactNode }) => {
  const holder = useRef<HTMLDivElement>(null);
  useEffect(() => holder.current?.querySelector('button')?.click(), []);
  return <div ref={holder}>{children}</div>;
};

export default {
  title: 'Team picker',
  group: 'Screens',
  isAlwaysLight: true,
  states: {
    'two teams': (
      <SignedInFrame state={{ onboarding }} auth={{ accounts }}>
        <CompanySelect />
      </SignedInFrame>
    ),
    'one can’t be opened': (
      <SignedInFrame
        state={{ onboarding }}
        auth={{ accounts, selectCompany: () => Promise.reject() }}
      >
        <Chosen>
          <CompanySelect />
        </Chosen>
      </SignedInFrame>
    ),
  },
} satisfies Entry;

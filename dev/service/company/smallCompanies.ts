/*
 * Derives small companies from the full one, so that they share its shape and defaults. For each
 * entry it calls makeCompany anew, replaces identity and preferences, cuts the main lists down to
 * one person, project 6 and task 1011, and empties others such as time off and timers. The ids
 * picked here have to exist in the full company, or the filtered lists come out empty.
 */
import { AccountType } from '@/libs/types/account';
import type { RawCompanyPreferences } from '@/libs/types/companyPreferences';
import type { DateText } from '@/libs/types/dateText';
import type { Company } from './company';
import { makeCompany } from './makeCompany';
import { emailOf } from './people';

type SmallCompany = Pick<Company, 'company_id' | 'company_name' | 'uuid'> &
  Pick<RawCompanyPreferences, 'sso_required'> & {
    /** Its only one. */
    person: string;
  };

/**
 * 'Pier Nine' becomes the hostname 'piernine': only the first space is taken out, which is enough
 * for names of two words.
 */
const SMALL_COMPANIES: SmallCompany[] = [
  {
    company_id: 2,
    company_name: 'Pier Nine',
    uuid: '2f1f0f3c-2a0c-4f7a-8b55-9c2f3d1b7e22',
    person: 'Olivia Marsh',
  },
  {
    company_id: 3,
    company_name: 'Saltworks',
    uuid: '5a4c1c55-0a57-4c39-a3b1-6e0d8f2b9c33',
    person: 'Noor Haddad',
    sso_required: 'google',
  },
  {
    company_id: 4,
    company_name: 'North Quay',
    uuid: '8c7e2b1a-91d4-4e0b-bb6f-1f3a5d7c9e44',
    person: 'Kai Lund',
    sso_required: 'saml',
  },
];

/** Companies with one person, one project and one task of today, which never set work hours. */
export const makeSmallCompanies = (today: DateText): Company[] =>
  SMALL_COMPANIES.map(({ person: name, sso_required = null, ...own }) => {
    // The lists taken out here are rebuilt below; `company` holds what passes through, and `own`
    // is spread after it so that its id, name and uuid win.
    const { accounts, people, projects, taskMetas, tasks, ...company } = makeCompany(today);
    // Company 2 gets account 201 and company 3 gets 301. The same `person` goes into both the
    // account and the person record, which keeps their account_id, name and email equal.
    const account_id = own.company_id * 100 + 1;
    const person = { name, email: emailOf(name), account_id };
    return {
      ...company,
      ...own,
      preferences: {
        ...company.preferences,
        company_name: own.company_name,
        company_hostname: own.company_name.toLowerCase().replace(' ', ''),
        sso_required,
        work_days_hours: null,
      },
      accounts: accounts.slice(0, 1).map((account) => ({
        ...account,
        ...person,
        account_type: AccountType.Admin,
        account_type_id: AccountType.Admin,
      })),
      people: people.slice(0, 1).map((each) => ({ ...each, ...person, work_days_hours: null })),
      projects: projects.filter(({ project_id }) => project_id === 6),
      phases: [],
      milestones: [],
      taskMetas: taskMetas.filter(({ project_id }) => project_id === 6),
      tasks: tasks
        .filter(({ task_id }) => task_id === 1011)
        .map((task) => ({ ...task, people_ids: [1] })),
      timeoffs: [],
      statuses: [],
      loggedTimes: [],
      timers: [],
    };
  });

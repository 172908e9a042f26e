/*
 * Signs in to a served company as three of its people and checks that the rights worked out from
 * loaded data match their roles. Each case loads the account, the company preferences and the
 * directory into a store, then reads the rights back in two ways: from the `canEdit` flags on
 * selected records, and by calling `personTaskableWithProject` directly.
 */
import { expect, test } from 'vitest';
import { EMAIL_HOST } from '../../../../dev/service/company/people';
import {
  ensureAccountsLoaded,
  ensureDepartmentsLoaded,
  ensurePeopleLoaded,
  ensureProjectsLoaded,
  ensureRolesLoaded,
  setCompanyPrefs,
  setUserFromAccountData,
} from '../../actions';
import { api3 } from '../../api3/api3';
import { getUser } from '../../selectors/currentUser/getUser';
import { getPeople } from '../../selectors/people/people';
import { getProjects, getProjectsMap } from '../../selectors/projects/projects';
import { serveCompany } from '../../store/testing/serveCompany';
import { signInToService } from '../../store/testing/signInToService';
import { personTaskableWithProject } from './people';

serveCompany();

/**
 * Returns the state once everything the rights depend on has been loaded for the named person. The
 * user is set before the directory is requested, and the five lists are awaited together because
 * the selectors are read right after.
 */
const loadDirectoryAs = async (name: string) => {
  const { dispatch, getState } = await signInToService(`${name}@${EMAIL_HOST}`);
  const refresh_token = getState().jwt.refreshToken ?? '';
  const [entry] = (await api3.refreshToken({ refresh_token })).accounts;
  // `expect.unreachable` throws, so a sign-in without an account fails here with a clear message
  // instead of at the destructuring.
  const { account, company } = entry ?? expect.unreachable('an account without a company');
  const record = await api3.getAccount({ id: account.id });
  const prefs = await api3.getUserPrefs();
  await dispatch(setUserFromAccountData({ account: { ...account, ...record }, company, prefs }));
  dispatch(setCompanyPrefs(company.company_prefs));
  await Promise.all([
    dispatch(ensureAccountsLoaded()),
    dispatch(ensureDepartmentsLoaded()),
    dispatch(ensurePeopleLoaded()),
    dispatch(ensureProjectsLoaded()),
    dispatch(ensureRolesLoaded()),
  ]);
  return getState();
};

/**
 * Ids stand in the order in which the selector returns people, as `toEqual` compares arrays by
 * position.
 */
const EVERYBODY = [1, 2, 3, 4, 6, 7, 8, 9, 10, 11];
const MILO = 7;
const MILO_AND_MANAGED = [3, 4, MILO, 8];
const WEBSITE = 1;
const MILOS_APP = 2;

type Rights = {
  editsPeople: number[];
  editsProjects: number[];
  logsTimeFor: Record<number, number[]>;
};

// Editing and logging differ for the manager: Milo edits just his own row, yet logs time for 3, 4,
// 7 and 8 on the website project, and for everybody on the project he runs.
test.each<[who: string, name: string, Rights]>([
  [
    'a member answers for themself',
    'sam',
    { editsPeople: [4], editsProjects: [], logsTimeFor: { [WEBSITE]: [4], [MILOS_APP]: [4] } },
  ],
  [
    'a manager answers for the people they manage, and for their projects',
    'milo',
    {
      editsPeople: [MILO],
      editsProjects: [MILOS_APP, 6],
      logsTimeFor: { [WEBSITE]: MILO_AND_MANAGED, [MILOS_APP]: EVERYBODY },
    },
  ],
  [
    'an admin answers for everything',
    'anton',
    {
      editsPeople: EVERYBODY,
      editsProjects: [1, 2, 3, 4, 5, 6],
      logsTimeFor: { [WEBSITE]: EVERYBODY, [MILOS_APP]: EVERYBODY },
    },
  ],
])('%s', async (_who, name, expected) => {
  const state = await loadDirectoryAs(name);
  const user = getUser(state);
  const people = getPeople(state);
  // The final `true` picks the log-time rules, which ignore the locked-day condition because no
  // date is given.
  const logsTimeFor = (projectId: number) =>
    people
      .filter((each) =>
        personTaskableWithProject(each, user, getProjectsMap(state)[projectId], true),
      )
      .map(({ people_id }) => people_id);

  expect({
    editsPeople: people.filter(({ canEdit }) => canEdit).map(({ people_id }) => people_id),
    editsProjects: getProjects(state)
      .filter(({ canEdit }) => canEdit)
      .map(({ project_id }) => project_id),
    logsTimeFor: { [WEBSITE]: logsTimeFor(WEBSITE), [MILOS_APP]: logsTimeFor(MILOS_APP) },
  }).toEqual(expected);
});

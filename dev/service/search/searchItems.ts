/*
 * Lists what a search can ask for in a company, from people to fixed status names, and finds
 * entries in that list by text. Names and queries go through the same folding before they are
 * compared. The list is built anew from the company's records on each call, so it needs no
 * updating after a change.
 */
import { TAG_TYPE } from '@/libs/constants/tags';
import type { RemoteItem, RemoteType } from '@/libs/types/remoteSearch';
import type { Company } from '../company/company';
import { FIXED_ITEMS } from './fixedNames';

/**
 * NFD splits an accented letter into the letter and a mark from this range; removing the mark
 * turns 'Zoë' into 'zoe' once lower-cased.
 */
const COMBINING_MARKS = /[\u0300-\u036f]/g;

/** Names are found without regard to case and accents. */
export const fold = (text: string) =>
  text.trim().toLowerCase().normalize('NFD').replace(COMBINING_MARKS, '');

/**
 * Ids become numbers and a missing name an empty text, so callers can fold any name; `meta` is
 * left out altogether when not given.
 */
const item = (
  type: RemoteType,
  id: number | string,
  name: string | number | undefined,
  meta?: RemoteItem['meta'],
): RemoteItem => ({ id: Number(id), name: String(name ?? ''), type, ...(meta && { meta }) });

/** All names of a company that a search can ask for. */
export const listSearchItems = (company: Company): RemoteItem[] => {
  const { accounts, projects } = company;
  // Made numbers because `has` compares strictly: '104' would not find account 104. One account
  // can be listed both as manager and as project owner.
  const owners = new Set(projects.map(({ project_manager }) => Number(project_manager)));
  return [
    ...company.people.map((each) =>
      item('people', each.people_id, each.name, { isActive: Number(each.active) }),
    ),
    ...company.departments.map((each) =>
      item('department', each.department_id, each.name, {
        parent_department_id: each.parent_id ?? null,
      }),
    ),
    ...company.roles.map(({ id, name }) => item('role', id, name)),
    ...accounts
      .filter(({ management_group: group }) => group?.people.length || group?.departments.length)
      .map(({ account_id, name }) => item('manager', account_id, name)),
    ...accounts
      .filter(({ account_id }) => owners.has(account_id))
      .map(({ account_id, name }) => item('projectOwner', account_id, name)),
    ...company.tags.map(({ tags_id, name, type }) =>
      item(type === TAG_TYPE.PEOPLE ? 'peopleTag' : 'projectTag', tags_id, name),
    ),
    ...company.clients.map(({ client_id, name }) => item('client', client_id, name)),
    ...projects.map((each) =>
      item('project', each.project_id, each.name, { isActive: each.active }),
    ),
    ...company.phases.map(({ phase_id, name }) => item('phase', phase_id, name)),
    ...company.taskMetas.map(({ task_meta_id, task_name }) =>
      item('task', task_meta_id, task_name),
    ),
    ...company.timeoffTypes.map((each) =>
      item('timeOffType', each.timeoff_type_id, each.timeoff_type_name, {
        isActive: Number(each.active),
      }),
    ),
    ...FIXED_ITEMS,
  ];
};

type Query = { query: string; filter?: { value: string }; alg: string };

/** Those with this very name, or with the text in their name. */
export const findSearchItems = (company: Company, { query, filter, alg }: Query) => {
  const text = fold(query);
  // Any other `alg` looks for the text anywhere in the name: 'port' finds 'Support', but an exact
  // search does not.
  const isExact = alg === 'exact' || alg === 'full_text_exact';
  return listSearchItems(company).filter(({ name, type }) => {
    // Without a filter, items of all types are searched, so one name may come back under several
    // types.
    if (filter && filter.value !== type) return false;
    return isExact ? fold(name) === text : fold(name).includes(text);
  });
};

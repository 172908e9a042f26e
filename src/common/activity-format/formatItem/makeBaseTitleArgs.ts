/*
 * Puts together the title of one activity entry. Batch roots are handed to
 * makeBaseTitleArgsForRootBatchItem, unless a split, insert or replace made them. For the rest,
 * the names of people are written into the record first, then general parts are built for any item
 * type, and getTypedTitleArgs adds to them or replaces them. The record is changed on the way, so
 * the order of these steps matters.
 */
import { getField } from '@/libs/utils/records';
import { getNameById } from '../getNameById';
import { isSplitInsertReplace } from '../predicates';
import type { ActivityDictionaries, ActivityItem, ActivityUser } from '../types';
import { formatActivityType } from './formatActivityType';
import { getActionLink } from './getActionLink';
import { getActionTarget } from './getActionTarget';
import { getDates } from './getDates';
import { getPeopleNames } from './getPeopleNames';
import { getPostfix } from './getPostfix';
import { makeBaseTitleArgsForRootBatchItem } from './makeBaseTitleArgsForRootBatchItem';
import { refineActionName } from './refineActionName';
import type { TitleArgs } from './titleArgs';

/**
 * Keys are compared with import_source as it stands; a source that isn't listed leaves actionFrom
 * without a name.
 */
const importSourceMap = {
  'google:calendar': 'Google Calendar',
  'office365:calendar': 'Outlook Calendar',
  jira: 'Jira',
  teamwork: 'Teamwork',
  asana: 'Asana',
  trello: 'Trello',
  workflowmax: 'WorkflowMax',
  quickbooks: 'QuickBooks',
};

/**
 * For tasks and time off, people_name was filled in just before and may join several names. If it
 * is empty, an id is looked up, from the item first, then from the new side and last from the old
 * one, which is what a deleted item has.
 */
const getPersonName = (data: ActivityItem, { dictPeopleIdToName }: ActivityDictionaries) =>
  data.people_name ||
  getNameById(
    dictPeopleIdToName,
    data.people_id ||
      getField(data.after_data, 'people_id') ||
      getField(data.before_data, 'people_id'),
  );

/** What the titles of an item type say otherwise, or besides. */
const getTypedTitleArgs = (
  data: ActivityItem,
  dicts: ActivityDictionaries,
  actionBy: TitleArgs['actionBy'],
): Partial<TitleArgs> => {
  const { item_type, activity_type, after_data, import_count = 0, import_source } = data;
  switch (item_type) {
    case 'task':
    case 'timeoff':
    case 'status': {
      // The name is checked for being present before it is compared, so that two missing names
      // don't read as "themselves".
      const name = getPersonName(data, dicts);
      return {
        withFor: item_type === 'status' ? 'to be' : 'on',
        dates: getDates(data),
        actionTarget: name && name === actionBy ? 'themselves' : name,
      };
    }
    case 'department':
    case 'client':
      return { disabledLink: true };
    case 'holiday':
    case 'holidays': {
      if (activity_type !== 'import') return { dates: getDates(data) };
      // An import lists its holidays in after_data; anything but a list counts as 0, giving "0
      // public holidays".
      const count = Array.isArray(after_data) ? after_data.length : 0;
      return { actionTarget: `${count} public holiday${count === 1 ? '' : 's'}` };
    }
    case 'milestones':
      return { dates: getDates(data) };
    case 'task_import':
      return {
        actionTarget: `${import_count} ${import_count > 1 ? 'tasks' : 'task'}`,
        actionFrom: getNameById(importSourceMap, import_source),
      };
    case 'co_int_import':
      return {
        actionTarget: data.import_resource_types?.join(' and '),
        actionFrom: getNameById(importSourceMap, import_source),
      };
    default:
      return {};
  }
};

/**
 * The parts of an entry's title. Tasks and time off get the names of their people on the way, which
 * the feeds read from the record.
 */
export const makeBaseTitleArgs = (
  data: ActivityItem,
  dicts: ActivityDictionaries,
  use24HourFormat: boolean | undefined,
  isBatchItemsRoot = false,
  user: ActivityUser,
): TitleArgs => {
  if (isBatchItemsRoot && !isSplitInsertReplace(data)) {
    return makeBaseTitleArgsForRootBatchItem(data, user);
  }
  const { item_type, activity_type, actioned_by } = data;
  // Must run before getTypedTitleArgs, which reads people_name through getPersonName. Ids [2, 99]
  // with 99 unknown give "Bo, ".
  if (item_type === 'timeoff' || item_type === 'task') {
    data.people_name_array = getPeopleNames(data, dicts.dictPeopleIdToName);
    data.people_name = data.people_name_array.join(', ');
  }

  // The dictionary's name for the account goes before the one stored in the record.
  const actionBy =
    getNameById(dicts.dictAccountIdToName, actioned_by.account_id) ?? actioned_by.name;
  // The typed parts are spread last so that they win: a client's link is disabled even when the
  // client wasn't deleted, and a task's target is a person instead of "a task".
  return {
    actionLink: getActionLink(data, dicts, use24HourFormat),
    actionBy,
    actionTarget: getActionTarget(data),
    actionLabel: refineActionName(formatActivityType(data, user), item_type),
    disabledLink: activity_type === 'delete',
    postFix: getPostfix(data, false),
    ...getTypedTitleArgs(data, dicts, actionBy),
  };
};

import { getNameById } from '../getNameById';
import type { ActivityDictionaries, ActivityItem, ActivityUser } from '../types';
import { formatBulkUpdateItem } from './formatBulkUpdateItem';
import { formatCompany } from './formatCompany';
import { formatPeople } from './formatPeople';
import { formatProject } from './formatProject';
import { formatStatus } from './formatStatus';
import { formatTask } from './formatTask';
import { formatTimeoff } from './formatTimeoff';
import { makeBaseTitleArgs } from './makeBaseTitleArgs';
import type { TitleArgs } from './titleArgs';

type Arguments = {
  item: ActivityItem;
  dicts: ActivityDictionaries;
  user: ActivityUser;
  use24HourFormat?: boolean;
};

const formatEntity = ({ item, dicts, user, use24HourFormat }: Arguments): ActivityItem => {
  switch (item.item_type) {
    case 'timeoff':
      return formatTimeoff({ item, ...dicts }, use24HourFormat);
    case 'task':
      return formatTask({ item, ...dicts }, use24HourFormat);
    case 'company':
      return formatCompany(item);
    case 'status':
      return formatStatus({ item, ...dicts });
    case 'people':
      return formatPeople(item, user);
    case 'project':
      return formatProject({ item, ...dicts });
    default:
      return item;
  }
};

/**
 * Writes names and texts in place of ids and codes on the record, and the arguments of its title.
 * A record that was formatted before stays as it is.
 */
export const formatItem = (args: Arguments): ActivityItem & { baseTitleArgs: TitleArgs } => {
  const { item, dicts, user, use24HourFormat = false } = args;
  const { actioned_by } = item;
  // The account may have got another name since.
  const name = getNameById(dicts.dictAccountIdToName, actioned_by.account_id);
  if (name) item.actioned_by = { ...actioned_by, name };

  formatBulkUpdateItem(item);
  formatEntity(args);
  return Object.assign(item, {
    baseTitleArgs: makeBaseTitleArgs(item, dicts, use24HourFormat, false, user),
  });
};

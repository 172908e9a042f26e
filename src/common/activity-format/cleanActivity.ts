import type { ActivityActor, ActivityRecord } from '@/libs/types/activityRecord';
import { isRecord } from '@/libs/utils/records';
import { type ColorMaps, getItemColor } from './getItemColor';
import type { ActivityItem } from './types';

const HIDDEN_ITEM_TYPES = ['status_type_co', 'timeoff_type', 'oneoff_days', 'account_co'];

/** The company settings that the feeds have texts for. */
const SHOWN_COMPANY_FIELDS = ['start_work_week', 'work_days_hours', 'work_days_hours_history'];

const isRenderable = ({ item_type, before_data }: ActivityRecord) =>
  item_type !== 'company' ||
  (isRecord(before_data) && SHOWN_COMPANY_FIELDS.some((field) => field in before_data));

const getActor = ({ actioned_by, actioned_name }: ActivityRecord): ActivityActor =>
  isRecord(actioned_by)
    ? actioned_by
    : { account_id: actioned_by, avatar: null, name: actioned_name };

type Arguments = ColorMaps & {
  items?: readonly ActivityRecord[];
  /** The history of one item also tells of its logged time. */
  isForModal?: boolean;
};

/**
 * Copies of the records that a feed shows. Their `before_data` and `after_data` stay the given
 * ones, which formatting changes.
 */
export const cleanActivity = ({
  items = [],
  isForModal = false,
  ...maps
}: Arguments): ActivityItem[] =>
  items
    .filter(
      (item) =>
        item.activity_type !== 'bulk_clone' &&
        !HIDDEN_ITEM_TYPES.includes(item.item_type) &&
        (isForModal || item.item_type !== 'logged_time') &&
        isRenderable(item),
    )
    .map((item) => ({
      ...item,
      activity_id: item._id,
      color: getItemColor({ ...maps, item }),
      actioned_by: getActor(item),
    }));

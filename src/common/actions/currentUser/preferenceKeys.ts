/*
 * Tells which preferences go out in the newer request, and which values the filter of people and
 * projects can take. A preference missing from the list is still saved, but in an older request of
 * its own, as `tour` is. `satisfies` lets the compiler refuse a name that is no field of
 * `UserPreferences`.
 */
import type { UserPreferences } from '@/libs/types/userPreferences';

/** The preferences that the service's newer request saves. */
export const V3_PREFS: readonly string[] = [
  'sked_sort_by',
  'sked_sort_dir',
  'sked_custom_sort',
  'sked_view_type',
  'sked_projview_sort_by',
  'sked_projview_sort_dir',
  'people_order',
  'projview_people_order',
  'custom_priority',
  'projview_people_custom_priority',
  'custom_sort_order',
  'custom_sort_type',
  'people_sort_by',
  'people_sort_dir',
  'people_view',
  'proj_sort_by',
  'proj_sort_dir',
  'proj_view',
  'sked_zoom',
  'sked_view',
  'me_filter',
  'project_from_scratch',
  'notif_my_tasks',
  'notif_all_tasks',
  'notif_timeoffs',
  'notif_timeoff_approvals',
  'logtime_email_active',
  'time_format_24h',
  'duration_display_format',
  'mobile_sked_view',
  'mobile_sked_zoom',
  'mobile_hide_non_wk_days',
  'mobile_suv',
  'manage_tab_shown',
  'manage_col_shown',
] satisfies (keyof UserPreferences)[];

/** Which people, or projects, the lists show. */
export const PeopleProjectViewStatus = {
  Active: '1',
  All: '2',
  Archived: '0',
} as const;
/**
 * Shares its name with the object above and is derived from its values: '1', '2' or '0'.
 */
export type PeopleProjectViewStatus =
  (typeof PeopleProjectViewStatus)[keyof typeof PeopleProjectViewStatus];

import type { SkedZoom } from './account';
import type { Flag } from './flag';
import type { TimeFormatPreference } from './timeFormatPreference';

export type UserTimeFormat = {
  label: string;
  value: TimeFormatPreference;
};

export type SortDirection = 'asc' | 'desc';

/** The place in the manual order by person. */
export type PeopleOrder = Record<number, number>;

/** The people at each place of the manual order. */
export type PeoplePriority = Record<number, number[]>;

/** 0, in whatever form, switches a kind of notification off. */
export type NotificationPreference = number | string | boolean;

/** The signed-in user's settings; a setting that was never made is absent. */
export type UserPreferences = {
  sked_sort_by?: string;
  sked_sort_dir?: SortDirection;
  /** 1 while the manual order is on. */
  sked_custom_sort?: Flag;
  sked_view_type?: 'people' | 'projects';
  sked_projview_sort_by?: string;
  sked_projview_sort_dir?: SortDirection;
  people_order?: PeopleOrder;
  /** The manual order of each project's people, by project. */
  projview_people_order?: Record<number, PeopleOrder>;
  custom_priority?: PeoplePriority;
  projview_people_custom_priority?: Record<number, PeoplePriority>;
  /** The sort that was in force when the manual order began. */
  custom_sort_order?: SortDirection;
  custom_sort_type?: string;
  people_sort_by?: string;
  people_sort_dir?: SortDirection;
  people_view?: string;
  proj_sort_by?: string;
  proj_sort_dir?: SortDirection;
  proj_view?: string;
  sked_zoom?: SkedZoom;
  /** Width of the schedule: 0 a day, 1 a week, 2 a month. */
  sked_view?: number;
  me_filter?: Flag | boolean;
  project_from_scratch?: Flag | boolean;
  notif_my_tasks?: NotificationPreference;
  notif_all_tasks?: NotificationPreference;
  notif_timeoffs?: NotificationPreference;
  notif_timeoff_approvals?: NotificationPreference;
  logtime_email_active?: Flag;
  time_format_24h?: UserTimeFormat;
  /** The value is a code of `TIME_FORMAT_MAP`. */
  duration_display_format?: { label: string; value: number };
  mobile_sked_view?: number;
  mobile_sked_zoom?: number;
  mobile_hide_non_wk_days?: Flag;
  mobile_suv?: number;
  manage_tab_shown?: Flag;
  manage_col_shown?: Flag;
};

/** As stored on the service, older forms included. */
export type RawUserPreferences = Omit<
  UserPreferences,
  | 'custom_priority'
  | 'projview_people_order'
  | 'projview_people_custom_priority'
  | 'time_format_24h'
> & {
  custom_priority?: PeoplePriority | number[][];
  projview_people_order?: Record<number, PeopleOrder> | unknown[] | '' | 0 | null;
  projview_people_custom_priority?: Record<number, PeoplePriority> | unknown[] | '' | 0 | null;
  time_format_24h?: UserTimeFormat | TimeFormatPreference;
};

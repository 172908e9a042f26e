/*
 * Gives the fields of a changed item the labels that readers see. getKeyLabel asks the map for the
 * item type first and otherwise builds a label from the field's own name.
 */
import { capitalize } from '@/libs/utils/string';
import { getNameById } from '../getNameById';
import type { NamesById } from '../types';

/**
 * The tag and skill keys come in singular and plural because the field's name depends on how many
 * elements changed; both kinds are labelled as tags.
 */
const keyAliases = {
  hours: 'Hrs/day',
  hours_pd: 'Hrs/day',
  holiday_name: 'Name',
  added_skills: 'Tags',
  added_skill: 'Tag',
  removed_skills: 'Tags',
  removed_skill: 'Tag',
  added_tags: 'Tags',
  added_tag: 'Tag',
  removed_tags: 'Tags',
  removed_tag: 'Tag',
  common: 'All PMs have edit rights',
  timeoff_type_name: 'Time Off Type',
  client_name: 'Client',
  department_name: 'Department',
  project_name: 'Project',
  first_name: 'Name',
  people_names: 'People',
  employee_type_label: 'Employee Type',
  people_desc: 'Notes',
  project_desc: 'Notes',
  people_type_label: 'People Type',
  timeoff_notes: 'Time Off Notes',
  email_1: 'Email',
  phone_1: 'Phone',
  full_day: 'All Day',
  start_work_week_day: 'Start Work Week',
  access_rights: 'Access Rights',
  non_billable: 'Non-billable',
  avatar_file: 'Avatar',
  work_days: 'Work Days',
  hide_non_wk_days: 'Hide non-work days',
  status_name: 'Status',
  assignee_added: 'Assignee added:',
  assignee_removed: 'Assignee removed:',
  region_id: 'Public Holidays',
  job_title: 'Role',
};

/**
 * Spreading first lets the later entries win. The undefined one cancels the shared "Project", so a
 * project's own project_name falls through to "Project Name".
 */
const projectKeyAliases = {
  ...keyAliases,
  project_name: undefined,
  project_names: 'Projects',
  description: 'Notes',
  assignee_added: 'Team Members added:',
  assignee_removed: 'Team Members removed:',
};

/**
 * A copy, so that the new label for date doesn't reach other item types.
 */
const holidayKeyAliases = { ...keyAliases, date: 'Start Date' };

/** The labels of an item type's fields. */
export const getKeyAliases = (type: string): NamesById => {
  // Types without a map of their own, such as phase, use the shared labels.
  if (type === 'project') return projectKeyAliases;
  return type === 'holiday' ? holidayKeyAliases : keyAliases;
};

/** A field without a label is called by its name: "repeat_state" is "Repeat State". */
export const getKeyLabel = (type: string, key: string): string =>
  getNameById(getKeyAliases(type), key) ?? key.split('_').map(capitalize).join(' ');

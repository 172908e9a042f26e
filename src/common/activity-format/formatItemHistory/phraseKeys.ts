/** Fields whose values are never written, only that they changed. */
export const noInfoKeys = ['avatar_file'];

/** The words for a field that was switched on or off, where "added" and "removed" don't fit. */
export const booleanLabels: Partial<Record<string, { added: string; removed: string }>> = {
  hide_non_wk_days: { added: 'enabled', removed: 'disabled' },
  common: { added: 'added', removed: 'removed' },
  // Their labels say it already.
  assignee_added: { added: '', removed: '' },
  assignee_removed: { added: '', removed: '' },
};

/** Fields whose removed value is written, too. */
export const removedWithValues = [
  'added_skills',
  'added_skill',
  'removed_skills',
  'removed_skill',
  'added_tags',
  'added_tag',
  'removed_tags',
  'removed_tag',
];

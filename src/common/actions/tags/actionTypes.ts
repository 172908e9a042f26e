export const TAGS_LOAD_START = 'tags/LOAD_START';
export const TAGS_LOAD_FAILED = 'tags/LOAD_FAILED';
export const TAGS_LOAD_FINISH = 'tags/LOAD_FINISH';
export const TAGS_CREATED = 'tags/CREATED';
export const TAGS_UPDATED = 'tags/UPDATED';
export const TAGS_DELETED = 'tags/DELETED';

export const TAGS_GROUPS_LOAD_STARTED = 'tagsGroups/LOAD_STARTED';
export const TAGS_GROUPS_LOAD_FAILED = 'tagsGroups/LOAD_FAILED';
export const TAGS_GROUPS_LOAD_FINISHED = 'tagsGroups/LOAD_FINISHED';
export const TAGS_GROUPS_CREATED = 'tagsGroups/CREATED';
export const TAGS_GROUPS_UPDATED = 'tagsGroups/UPDATED';
export const TAGS_GROUPS_DELETED = 'tagsGroups/DELETED';

export { DEFAULT_TAG_COLOR, TAG_TYPE } from '@/libs/constants/tags';
export { getAdminPeopleTags, getAdminProjectTags } from './adminTags';
export { getTagLabel, isObjectTag, isPeopleTag, isProjectTag } from './tagForm';
export {
  getPeopleTagByLabel,
  getProjectTagByLabel,
  getProjectTags,
  getSortedTagsList,
  getTags,
  getTagsList,
  getTagsLoaded,
} from './tags';
export {
  getPeopleTagsValues,
  getProjectsTagsSearchTokens,
  getProjectsTagsValues,
  type ProjectTagSearchToken,
  selectProjectsTagsSearchTokensMap,
} from './tagsInUse';

export { DEFAULT_TAG_COLOR, TAG_TYPE } from '@/libs/constants/tags';
export { getTagLabel, isObjectTag, isPeopleTag, isProjectTag } from '../../lib/tagForm';
export { getAdminPeopleTags, getAdminProjectTags } from './adminTags';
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
  selectProjectsTagsSearchTokensMap,
} from './tagsInUse';

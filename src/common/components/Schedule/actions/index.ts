export {
  isEligibleLinkSource,
  isEligibleLinkTarget,
  isLinkRemovable,
} from '@/common/lib/scheduled/linkRules';
export { handleConnectorClick, handleLinkCancel, handleLinkClick } from './linkTasks';
export { persistBulkLoggedTimes } from './persistBulkLoggedTimes';
export { persistLoggedTimeChanges } from './persistLoggedTimeChanges';
export { removeFromProjects } from './removeFromProjects';
export { resetProjectPeopleSort } from './resetProjectPeopleSort';
export { updatePersonCustomPosition } from './updatePersonCustomPosition';

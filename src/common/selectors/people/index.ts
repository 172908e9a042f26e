export {
  getDepartmentFilteredActivePeople,
  getLoggableSearchFilteredActivePeople,
  getSearchFilteredActivePeople,
  getSearchFilteredActivePeopleMap,
  getSearchFilteredActivePeopleWithEmailMap,
} from '../../search/selectors/filteredPeople';
export { getDepartments, getParentDepartments, getSubdepartments } from '../departments';
export { getProjectIdsForPerson } from './getProjectIdsForPerson';
export {
  getDepartmentManagersByPeopleId,
  getDirectManagedPeopleByAccountId,
  getDirectManagersByPeopleId,
  getManagedPeopleIdByAccountId,
  getManagerAndAdminAccounts,
  getManagersByPeopleId,
  isActiveAndNotSelf,
} from './managers';
export { getAccurateNameByAccountId, getPeopleWithAccount } from './mentions';
export {
  getAccessOptions,
  getDepartmentOptions,
  getJobTitleOptions,
  getMemberViewRightsOptions,
  getPeopleTagOptions,
  getPersonTypeOptions,
  getProjectManagerViewRightsOptions,
} from './options';
export {
  getDepartmentForPerson,
  getPeople,
  getPeopleByAccountId,
  getPeopleMap,
} from './people';
export {
  getAccounts,
  getActivePeopleWithEmailMap,
  getHavePeopleBeenLoaded,
  getHavePeopleWithContextBeenLoaded,
  getPeopleByDepartment,
  getPeopleMapRaw,
} from './peopleSlice';

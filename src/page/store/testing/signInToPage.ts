import { selectCurrentUserAccount } from '@/common/selectors/currentUser/currentUserSlice';
import { createCompanyStore } from '@/common/store/testing/createCompanyStore';
import { signInToService } from '@/common/store/testing/signInToService';
import { EMAIL_HOST } from '../../../../dev/service/company/people';
import { createTimerAppStore } from '../createTimerAppStore';

/**
 * The page's store of somebody of the made-up company that the running stand-in of the service has
 * on 2024-03-13, with all of its records.
 */
export const signInToPage = async (firstName: string) => {
  const { jwt } = (await signInToService(`${firstName.toLowerCase()}@${EMAIL_HOST}`)).getState();
  const company = createCompanyStore(firstName).getState();
  const currentUser = { ...company.currentUser, account: selectCurrentUserAccount(company) };
  return createTimerAppStore({ ...company, currentUser, jwt });
};

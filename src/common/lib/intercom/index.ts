import { logout } from './supportChat';

export { logout, trackCompanyData, trackEvent, trackUserData } from './supportChat';

export default { logout };

/*
 * Gathers the chat's functions for import from one place.
 */
import { logout } from './supportChat';

export { getIntercomAppId, initIntercom } from './initIntercom';
export { logout, trackCompanyData, trackEvent, trackUserData } from './supportChat';

export default { logout };

/*
 * Starts the support chat and later releases the events held for it. The workspace id is chosen by
 * environment, the service supplies a hash for the user, and both go into the boot command. A
 * timer then calls setReady, on which the tracking functions of supportChat wait.
 */
import { config } from '@/libs/config/config';
import type { CurrentUser } from '@/libs/types/currentUser';
import { requestSupportChatHash, type SupportChatPlatform } from '../../api3/supportChat';
import { callWidget, setReady } from './supportChat';
import { supportChatSettings } from './supportChatSettings';

/** The widget doesn't tell when it is ready, and loses what reaches it too early. */
const TIME_TO_GET_READY_MS = 2000;

type PageData = {
  user: {
    user: Pick<
      CurrentUser,
      'account_type_name' | 'admin_id' | 'cid' | 'company_name' | 'created' | 'email' | 'name'
    >;
    company_prefs: { company_epoch?: number; people_count?: number; uuid?: string };
  };
};

export const getIntercomAppId = (): string =>
  config.isStagingOrProduction ? supportChatSettings.customerAppId : supportChatSettings.testAppId;

/** Boots the support chat for the user; a build without a workspace has none. */
export const initIntercom = async (
  { user: { user, company_prefs } }: PageData,
  platform: SupportChatPlatform,
): Promise<void> => {
  const app_id = getIntercomAppId();
  // Without an id setReady is not scheduled either, so tracked events stay held.
  if (!app_id) return;
  const { hash } = await requestSupportChatHash(platform);
  // Sent directly, since waiting for readiness would block the very step that leads to it. If the
  // hash request rejects, neither this nor the timer is reached.
  callWidget('boot', {
    api_base: supportChatSettings.apiBase,
    app_id,
    user_id: String(user.admin_id),
    user_hash: hash,
    email: user.email,
    name: user.name,
    created_at: user.created,
    account_type: user.account_type_name,
    companies: [
      {
        company_id: user.cid,
        name: user.company_name,
        created_at: company_prefs.company_epoch,
        co_uuid: company_prefs.uuid,
        people_count: company_prefs.people_count,
      },
    ],
  });
  setTimeout(setReady, TIME_TO_GET_READY_MS);
};

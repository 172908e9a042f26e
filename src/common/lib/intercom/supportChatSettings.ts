/** The chat has one workspace for real customers and one for everything else. */
export const supportChatSettings = {
  apiBase: __PAGE_SETTINGS__.supportChatApiBase,
  customerAppId: __PAGE_SETTINGS__['supportChatAppId:customers'],
  testAppId: __PAGE_SETTINGS__['supportChatAppId:test'],
};

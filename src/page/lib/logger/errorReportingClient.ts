import { createLazyErrorReportingClient } from '@/libs/logger/createLazyErrorReportingClient';
import { withoutSecrets } from '@/libs/logger/withoutSecrets';

export const errorReportingClient = createLazyErrorReportingClient(async (options) => {
  const { captureException, captureMessage, init, setUser } = await import('@sentry/browser');
  init({
    ...options,
    beforeSend: withoutSecrets,
    dataCollection: {
      cookies: false,
      httpBodies: [],
      httpHeaders: false,
      urlQueryParams: false,
      userInfo: false,
    },
  });
  return { captureException, captureMessage, setUser };
});

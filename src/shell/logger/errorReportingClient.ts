import { createLazyErrorReportingClient } from '@/libs/logger/createLazyErrorReportingClient';
import { withoutSecrets } from '@/libs/logger/withoutSecrets';

export const errorReportingClient = createLazyErrorReportingClient(async (options) => {
  const {
    captureException,
    captureMessage,
    dedupeIntegration,
    initWithoutDefaultIntegrations,
    linkedErrorsIntegration,
    nodeContextIntegration,
    onUncaughtExceptionIntegration,
    onUnhandledRejectionIntegration,
    setUser,
  } = await import('@sentry/node');

  // Named one by one: the client's defaults track sessions and record requests and source lines.
  initWithoutDefaultIntegrations({
    ...options,
    beforeSend: withoutSecrets,
    enableRuntimeChannelInjection: false,
    includeServerName: false,
    integrations: [
      dedupeIntegration(),
      linkedErrorsIntegration(),
      nodeContextIntegration(),
      onUncaughtExceptionIntegration(),
      onUnhandledRejectionIntegration(),
    ],
  });
  return { captureException, captureMessage, setUser };
});

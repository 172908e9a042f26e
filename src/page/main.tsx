// Every other module reads the configuration and writes to the log, so these two come first.
import './lib/config/initializeQuilloRenderConfig';

import './lib/logger/initializeDesktopRenderLogger';

import '@fontsource-variable/inter/wght.css';
import { createRoot } from 'react-dom/client';
import { batch } from '@/common/lib/pageStore/batch';
import type { ReduxState } from '@/common/state/reduxState';
import { createReduxStore } from '@/common/store/createReduxStore';
import { sharedReducers } from '@/common/store/sharedReducers';
import { initializeFeatureFlags } from '@/libs/web/initializeFeatureFlags';
import { FirstScreen } from './FirstScreen';
import { FailureNoticeDialog } from './failureNotice/FailureNoticeDialog';
import { failureNotices } from './failureNotice/shownNotice';

// Nothing is drawn before the flags can be read.
await initializeFeatureFlags();

createReduxStore<ReduxState>(sharedReducers, {}, [failureNotices]);
globalThis.reduxBatch = batch;

const root = document.getElementById('root');
if (root) {
  createRoot(root).render(
    <>
      <FirstScreen />
      <FailureNoticeDialog />
    </>,
  );
}

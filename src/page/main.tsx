// Every other module reads the configuration and writes to the log, so these two come first.
import './lib/config/initializeQuilloRenderConfig';

import './lib/logger/initializeDesktopRenderLogger';

import '@/libs/theme/inter.css';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { batch } from '@/common/lib/pageStore/batch';
import { initializeFeatureFlags } from '@/libs/web/initializeFeatureFlags';
import { FirstScreen } from './FirstScreen';
import { FailureNoticeDialog } from './failureNotice/FailureNoticeDialog';
import { mockTimerAppStore } from './store';

// Nothing is drawn before the flags can be read.
await initializeFeatureFlags();

const store = mockTimerAppStore();
globalThis.reduxBatch = batch;

const root = document.getElementById('root');
if (root) {
  createRoot(root).render(
    <Provider store={store}>
      <FirstScreen />
      <FailureNoticeDialog />
    </Provider>,
  );
}

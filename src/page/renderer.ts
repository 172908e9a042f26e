// Every other module reads the texts and the configuration and writes to the log, so these come
// first, in this order.
import './translations';

import './lib/config/initializeQuilloRenderConfig';

import './lib/logger/initializeDesktopRenderLogger';

import './index';

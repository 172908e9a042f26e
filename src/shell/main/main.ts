// Every other module reads the configuration and writes to the log, so these two come first.
import '../config/initializeQuilloMainConfig';

import '../logger/initializeDesktopMainLogger';

import { startUp } from './startUp';

startUp();

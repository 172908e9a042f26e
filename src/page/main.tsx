// Every other module reads the configuration and writes to the log, so these two come first.
import './lib/config/initializeQuilloRenderConfig';

import './lib/logger/initializeDesktopRenderLogger';

import '@fontsource-variable/inter/wght.css';
import { createRoot } from 'react-dom/client';
import { FirstScreen } from './FirstScreen';

const root = document.getElementById('root');
if (root) createRoot(root).render(<FirstScreen />);

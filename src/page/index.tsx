import './globals';
import './restOutOfSight';
import './saveBeforeQuitting';
import { createRoot } from 'react-dom/client';
import { Main } from './Main';

const root = document.getElementById('root');
if (root) createRoot(root).render(<Main />);

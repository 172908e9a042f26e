import '@/libs/theme/inter.css';
import { createRoot } from 'react-dom/client';
import { About } from './about';

const root = document.getElementById('root');
if (root) createRoot(root).render(<About />);

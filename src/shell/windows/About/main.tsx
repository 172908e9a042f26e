import '@/libs/theme/inter.css';
import { createRoot } from 'react-dom/client';
import { About } from './about';

const root = document.getElementById('root');
const architecture = new URLSearchParams(location.search).get('ARCHITECTURE') ?? '';
if (root) createRoot(root).render(<About architecture={architecture} />);

import { Globals } from '@react-spring/web';
import { createRoot } from 'react-dom/client';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { KitProviders } from '@/ui/testing/KitProviders';
import { Kit } from './Kit';
import { loadEntries } from './loadEntries';

// Pictures and measurements are taken without motion.
Globals.assign({ skipAnimation: matchMedia('(prefers-reduced-motion: reduce)').matches });

initializeTestConfig();

const entries = await loadEntries();
const root = document.getElementById('root');
if (root) {
  createRoot(root).render(
    <KitProviders>
      <Kit entries={entries} />
    </KitProviders>,
  );
}

import { Globals } from '@react-spring/web';
import { createRoot } from 'react-dom/client';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { KitProviders } from '@/ui/testing/KitProviders';
import { Kit } from './Kit';
import { findEntries, listedEntries } from './listedEntries';

// Pictures and measurements are taken without motion.
Globals.assign({ skipAnimation: matchMedia('(prefers-reduced-motion: reduce)').matches });

initializeTestConfig();

// An address that names none asks whether all of them load.
if (!findEntries(location.hash.slice(1)).length) {
  await Promise.all(listedEntries.map(({ load }) => load()));
}

const root = document.getElementById('root');
if (root) {
  createRoot(root).render(
    <KitProviders>
      <Kit />
    </KitProviders>,
  );
}

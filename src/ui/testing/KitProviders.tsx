import type { ReactNode } from 'react';
import { ThemeProvider } from '@/ui/deprecated/Theme/ThemeProvider';
import { TooltipProvider } from '@/ui/deprecated/Tooltip/TooltipProvider';

/** What the window page wraps around the kit, for tests and for the workbench. */
export const KitProviders = ({ children }: { children: ReactNode }) => (
  <ThemeProvider>
    <TooltipProvider>{children}</TooltipProvider>
  </ThemeProvider>
);

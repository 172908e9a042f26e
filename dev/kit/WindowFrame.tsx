import type { ReactNode } from 'react';
import { colors } from '@/page/theme';

/** A screen as large as the program's window, on its ground. */
export const WindowFrame = ({ children }: { children: ReactNode }) => (
  <div
    style={{
      position: 'relative',
      display: 'flex',
      flexDirection: 'column',
      width: 320,
      height: 540,
      overflow: 'hidden',
      borderRadius: 12,
      background: colors.surface150,
      // What is fixed to the window stays inside.
      transform: 'scale(1)',
    }}
  >
    {children}
  </div>
);

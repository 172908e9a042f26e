import type { ReactNode } from 'react';
import { noop } from '@/libs/utils/noop';
import { colors } from '@/page/theme';

/** A screen as large as the program's window, on its ground, with a shell that stays silent. */
export const WindowFrame = ({ children }: { children: ReactNode }) => {
  globalThis.api ??= { send: noop, receive: noop };
  return (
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
};

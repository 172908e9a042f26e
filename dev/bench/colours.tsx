/*
 * Counts how often colours are calculated when many boxes share a few of them. The boxes take
 * their styles from one CellStylesManager in the context, whose generateColors adds to a counter
 * before calling the real one. The figure is the number of calls divided by the number of colours.
 */
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { generateColors } from '@/common/lib/cellColors/worker/cellColors';
import { CellStylesManager } from '@/common/lib/cellStylesManager/CellStylesManager';
import { CellStylesManagerContext } from '@/common/lib/cellStylesManager/CellStylesManagerContext';
import { useCellStyles } from '@/common/lib/cellStylesManager/hooks/useCellStyles';
import type { StyledItem } from '@/common/lib/cellStylesManager/types';
import type { Speed } from './speed';

const BOXES = 1_000;
const COLOURS = 20;
const item: StyledItem = { type: 'task', entity: { status: 2 } };

const Box = ({ color }: { color: string }) => <div style={useCellStyles(item, color)} />;

const countCalculations = async (round: number) => {
  let calculations = 0;
  const manager = new CellStylesManager({
    generateColors: async (color) => {
      calculations += 1;
      return generateColors(color);
    },
  });
  // Box 25 in round 2 gives (2 * 20 + 5) * 7,919 = 356,355, which is "057003" in hex. The round is
  // part of the sum, so the next round asks for other colours.
  const toColour = (box: number) =>
    (((round * COLOURS + (box % COLOURS)) * 7_919) % 0xffffff).toString(16).padStart(6, '0');
  const boxes = Array.from({ length: BOXES }, (_, box) => ({ id: box, color: toColour(box) }));
  const root = createRoot(document.createElement('div'));
  // The second half comes when the colours are there already, as on scrolling.
  for (const shown of [BOXES / 2, BOXES]) {
    flushSync(() =>
      root.render(
        <CellStylesManagerContext value={manager}>
          {boxes.slice(0, shown).map(({ id, color }) => (
            <Box key={id} color={color} />
          ))}
        </CellStylesManagerContext>,
      ),
    );
    // Promise callbacks that are due run before the timer does, so finished colours reach the
    // manager before the second half is mounted.
    await new Promise((next) => setTimeout(next));
  }
  root.unmount();
  return calculations / COLOURS;
};

export const colours: Speed[] = [
  {
    what: `calculations for each colour of ${BOXES} boxes`,
    atMost: 1,
    isFigure: true,
    act: countCalculations,
  },
];

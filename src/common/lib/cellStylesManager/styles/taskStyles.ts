/*
 * Turns the calculated colours, the item and the configuration into the inline style of a box. The
 * item's kind and status choose a background, a text and a border; a selection may then replace
 * the border, and link mode the opacity. Both replacements signal "no say" with undefined, so that
 * `??` falls through to the item's own look.
 */
import { TaskEditMode, TaskStatusEnum } from '@/libs/constants/tasks';
import { legacyColors } from '@/libs/theme/legacyColors';
import type { TaskCellColors } from '../../cellColors/types';
import type { CellStyles, CellStylesConfig, StyledItem } from '../types';
import { getItemOpacity } from './getItemOpacity';

type ColorPair = { background: string; text: string; border: string };

/**
 * The border has the colour of the background, so it can't be seen but takes up the same 1px as
 * the line of an outlined box.
 */
const getFilled = (
  { color: background }: { color: string },
  text: { color: string },
): ColorPair => ({
  background,
  text: text.color,
  border: `1px solid ${background}`,
});

const getOutlined = (colors: TaskCellColors, line: 'solid' | 'dashed'): ColorPair => {
  const text = colors.foregroundTentative.color;
  return { background: colors.backgroundTentative.color, text, border: `1px ${line} ${text}` };
};

const getColorPair = (colors: TaskCellColors, item: StyledItem): ColorPair => {
  const { type, entity, isTaskReference, isInLockPeriod } = item;
  // Has to come before the type and the status: a completed or locked reference still gets the
  // unlogged look.
  if (isTaskReference) return getFilled(colors.backgroundUnlogged, colors.foregroundUnlogged);
  if (type === 'loggedTime') {
    // While it is being resized vertically, locked logged time has the ordinary colours.
    return isInLockPeriod && !entity.isResizingVertically
      ? getFilled(colors.backgroundLockedLogged, colors.foregroundLockedLogged)
      : getFilled(colors.background, colors.foreground);
  }
  switch (entity.status) {
    case TaskStatusEnum.Draft:
      return getOutlined(colors, 'dashed');
    case TaskStatusEnum.Tentative:
      return getOutlined(colors, 'solid');
    case TaskStatusEnum.Complete:
      return getFilled(colors.backgroundCompleted, colors.foregroundCompleted);
    // Takes in scheduled tasks as well as items with no status or an unknown one.
    default:
      return getFilled(colors.background, colors.foreground);
  }
};

const getSelectionBorder = ({ isSelected, isSelectedAsLink }: CellStylesConfig) => {
  if (isSelected) return `1px solid ${legacyColors.charcoalGrey}`;
  return isSelectedAsLink ? `2px solid ${legacyColors.charcoalGrey}` : undefined;
};

/** While a link is made, only the items that can take part stand out. */
const getLinkOpacity = (config: CellStylesConfig): number | undefined => {
  const { isLinking, isLinkOrigin, actionMode } = config;
  if (isLinking) {
    // Not 1 but undefined, so that an origin which is unsaved or being split stays at 0.75.
    if (isLinkOrigin) return undefined;
    return config.isEligibleLinkTarget ? 1 : 0.2;
  }
  // From here on no link has been started yet, so what counts is whether the item could be the
  // source of one.
  if (actionMode !== TaskEditMode.LINK) return undefined;
  return config.isEligibleLinkSource ? 1 : 0.2;
};

/** Of tasks, task references, logged time and the bars of project rows. */
export const getTaskStyles = (
  colors: TaskCellColors,
  item: StyledItem,
  config: CellStylesConfig,
): CellStyles => {
  const { background, text, border: ownBorder } = getColorPair(colors, item);
  // A selection also replaces the dashed line of a draft. Sides where the item continues in
  // another cell stay at "0" even then.
  const border = getSelectionBorder(config) ?? ownBorder;
  return {
    '--bg-color': background,
    backgroundColor: background,
    '--fg-color': text,
    color: text,
    borderTop: border,
    borderBottom: border,
    borderRight: item.isEnd ? border : '0',
    borderLeft: item.isStart ? border : '0',
    opacity: getLinkOpacity(config) ?? getItemOpacity(item.entity),
  };
};

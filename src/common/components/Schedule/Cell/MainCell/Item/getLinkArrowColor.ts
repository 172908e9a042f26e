/*
 * Finds the colour of a link's arrow from the phase or project of the task and shifts it in
 * brightness, with black where no colour is found.
 */
import type { CellItem } from '@/common/dunavo/types/cell';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import {
  hexToRgbChannels,
  rgbPartsIsBright,
  rgbPartsToHex,
} from '@/common/lib/colors/utils/oldColorUtils';
import { darken } from '@/libs/colors/utils/darken';
import { lighten } from '@/libs/colors/utils/lighten';
import type { ById } from '@/libs/types/byId';

type Colored = { color?: string | null };

export type LinkColors = { projects: ById<Colored>; phases: ById<Colored> };

const findColor = ({ projects, phases }: LinkColors, { entity }: Pick<CellItem, 'entity'>) => {
  const { phase_id, project_id }: ScheduleEntity = entity;
  // A phase id settles the matter: if that phase isn't loaded or has no colour, the arrow turns
  // black and the project isn't asked.
  if (Number(phase_id)) return phases[Number(phase_id)]?.color;
  return Number(project_id) ? projects[Number(project_id)]?.color : undefined;
};

/** The colour of the task's phase or project, so that a thin line shows on white. */
export const getLinkArrowColor = (
  reduxData: LinkColors | undefined,
  item: Pick<CellItem, 'entity'>,
): string => {
  const color = reduxData && findColor(reduxData, item);
  if (!color) return '#000000';
  const rgb = hexToRgbChannels(color);
  // Bright colours get darker and the others lighter.
  return rgbPartsToHex(rgbPartsIsBright(...rgb) ? darken(rgb, 0.2) : lighten(rgb, 0.3));
};

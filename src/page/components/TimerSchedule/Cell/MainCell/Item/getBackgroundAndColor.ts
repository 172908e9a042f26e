import { getTimersForLoggedTime } from '@/common/dunavo/util/cellTimers';
import type { EntryTimer, TimedEntity } from '@/common/dunavo/util/timerEntries';
import { ZEP } from '@/common/kestova/colors';
import { fakeOpacity } from '@/common/lib/colors/utils/fakeOpacity';
import { hexToRgbChannels, rgbPartsIsBright } from '@/common/lib/colors/utils/oldColorUtils';
import type { ById } from '@/libs/types/byId';
import { isLockedItem } from './isLockedItem';

type Id = number | string | null;
type Colored = { color?: string | null };
type ColoredById = ById<Colored>;

/** What an item is coloured by. Forms pass one that has an entity alone. */
export type ColoredItem = {
  entity: TimedEntity & { project_id?: Id; phase_id?: Id; isInLockPeriod?: boolean };
  type?: string;
  isTaskReference?: boolean;
  isInLockPeriod?: boolean;
};

export type ColorRecords = {
  projects: ColoredById;
  phases: ColoredById;
  timersList: readonly EntryTimer[];
};

/** Both are missing while the project isn't loaded. */
export type CardColors = { background?: string; color?: string };

const { High, Low, White } = ZEP.Lt.Emphasis;

const UNLOGGED_OPACITY = 0.3;
const LOCKED_OPACITY = 0.4;
const LOCKED_REFERENCE_OPACITY = 0.2;

const find = (records: ColoredById, id: Id | undefined) => (id ? records[Number(id)] : undefined);

/** A first timer that still runs has logged nothing yet. */
const isUnlogged = ([first, second]: readonly EntryTimer[]) =>
  !first || (!second && !first.end_timestamp);

/** Planned work is pale, logged work has the full colour of its phase or project. */
export const getBackgroundAndColor = (
  item: ColoredItem,
  { projects, phases, timersList }: ColorRecords,
  forceTaskreference = false,
): CardColors => {
  const { entity, type, isTaskReference } = item;
  const project = find(projects, entity.project_id);
  if (!project) return {};

  const rgb = hexToRgbChannels(find(phases, entity.phase_id)?.color || project.color);
  const paint = (opacity: number) => `rgba(${fakeOpacity(...rgb, opacity).join(', ')}, 1)`;

  const isLoggedTime = type === 'loggedTime';
  const timers = isLoggedTime ? getTimersForLoggedTime(entity, timersList) : [];
  if (isLoggedTime && timers.length === 0 && isLockedItem(item)) {
    return {
      background: paint(isTaskReference ? LOCKED_REFERENCE_OPACITY : LOCKED_OPACITY),
      color: Low,
    };
  }
  if (forceTaskreference || (isTaskReference && isUnlogged(timers))) {
    return { background: paint(UNLOGGED_OPACITY), color: High };
  }
  return { background: paint(1), color: rgbPartsIsBright(...rgb) ? High : White };
};

import type { Bimaps } from '../../../types/engine';
import { BiMap } from '../../../util/BiMap';

export const createBimaps = (): Bimaps => ({
  task: new BiMap(),
  timeoff: new BiMap(),
  oneOff: new BiMap(),
  holiday: new BiMap(),
  milestone: new BiMap(),
  phase: new BiMap(),
  selection: new BiMap(),
  status: new BiMap(),
  loggedTime: new BiMap(),
  timeRange: new BiMap(),
  timer: new BiMap(),
});

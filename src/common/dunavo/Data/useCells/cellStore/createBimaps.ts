/*
 * Makes an empty two-way map for each kind of record; the task map alone can hold links back until
 * a row is read.
 */
import type { Bimaps } from '../../../types/engine';
import { BiMap } from '../../../util/BiMap';
import { createWaitingTasks } from './createWaitingTasks';

export const createBimaps = (): Bimaps => ({
  task: new BiMap(createWaitingTasks()),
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

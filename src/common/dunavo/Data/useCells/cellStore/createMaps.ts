/*
 * Makes an empty dictionary for each kind of record; the task references are a WeakMap, which
 * doesn't keep its keys alive.
 */
import { fastDictionary } from '../../../../lib/fast-object-spread';
import type { EntityMaps } from '../../../types/entities';

export const createMaps = (): EntityMaps => ({
  task: fastDictionary(),
  timeoff: fastDictionary(),
  timeoffTypes: fastDictionary(),
  oneOff: fastDictionary(),
  holiday: fastDictionary(),
  milestone: fastDictionary(),
  phase: fastDictionary(),
  selection: fastDictionary(),
  status: fastDictionary(),
  loggedTime: fastDictionary(),
  taskReference: new WeakMap(),
  timeRange: fastDictionary(),
  timer: fastDictionary(),
});

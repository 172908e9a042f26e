/*
 * Ties the action's type constant to the project id it carries.
 */
import type { UPDATE_LAST_UPDATED_PROJECT } from './actionTypes';

export type LastUpdatedAction = { type: typeof UPDATE_LAST_UPDATED_PROJECT; projectId: number };

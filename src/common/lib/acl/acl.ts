import * as accessConditions from './accessConditions';
import { accessTable } from './accessTable';
import * as conditions from './conditions';
import { createSpecInterpreter } from './createSpecInterpreter';

export * from './accessConditions';
export { BitsHandler } from './BitsHandler';
export * from './conditions';
export { Rights } from './rights';

/** Whether the user may ask for time off, or pick a project for work. */
export const Access = createSpecInterpreter(accessTable, { ...conditions, ...accessConditions });

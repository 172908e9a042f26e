/**
 * Names the stages of a budget load: start, finish and failure.
 */
export const BUDGETS_LOAD_START = 'budgets/LOAD_START';
export const BUDGETS_LOAD_FINISH = 'budgets/LOAD_FINISH';
export const BUDGETS_LOAD_FAILED = 'budgets/LOAD_FAILED';

export { isAmountEmpty, toCents, toNum } from './amounts';
export { formatAmountDEPRECATED as formatAmount } from './helpers/formatAmount';
export { formatToDbString } from './helpers/formatToDbString';
export { getBudgetTypeText } from './helpers/getBudgetTypeText';
export { getPercentage } from './helpers/getPercentage';
export { getExpandedInfo, getProjectBudgetStatusText } from './statusText';

/*
 * Gives the user-only test approvalRequired a second name for rules.
 */
import { approvalRequired } from './conditions';

export const timeOffApprovalEnabled = approvalRequired;

/**
 * APPROVED and CONFIRMED share 2, so the value alone can't tell them apart.
 */
export const TimeoffStatuses = {
  DECLINED: -1,
  TENTATIVE: 1,
  APPROVED: 2,
  CONFIRMED: 2,
} as const;
export type TimeoffStatus = (typeof TimeoffStatuses)[keyof typeof TimeoffStatuses];

import type { Timeoff } from '@/libs/types/timeoff';
import { TimeoffStatuses } from '@/libs/types/timeoffStatus';

type FullDayField = Pick<Timeoff, 'full_day'>;
type StatusField = { status?: number };

/** The record's own flag, to be used as a truth value. */
export const isFullDayTimeoff = (timeoff: FullDayField) => timeoff.full_day;

export const isTentativeTimeoff = ({ status }: StatusField) => status === TimeoffStatuses.TENTATIVE;
export const isRejectedTimeoff = ({ status }: StatusField) => status === TimeoffStatuses.DECLINED;
export const isApprovedTimeoff = ({ status }: StatusField) => status === TimeoffStatuses.APPROVED;
export const isConfirmedTimeoff = ({ status }: StatusField) => status === TimeoffStatuses.CONFIRMED;

import type { Flag } from './flag';

/** How a type of time off grants days. */
export enum TimeoffBalanceType {
  Unlimited = 0,
  AccruedPerYear = 1,
  AccruedPerAnniversary = 2,
  GrantedPerYear = 3,
  GrantedPerAnniversary = 4,
}

export const TimeoffPreviewMode = {
  Today: 'today',
  Future: 'future',
} as const;
export type TimeoffPreviewMode = (typeof TimeoffPreviewMode)[keyof typeof TimeoffPreviewMode];

export type TimeoffType = {
  timeoff_type_id: number;
  timeoff_type_name: string;
  /** Hexadecimal, without "#". */
  color: string;
  /** False for an archived type. */
  active: Flag | boolean;
};

/*
 * Reads and changes the rights that are packed as bits into an account's access number. The two
 * tables give each right its position; the setters rebuild the number through BitsHandler, and the
 * getters unpack it into booleans. The same bit means different things for managers and members,
 * so the account type must be known first.
 */
import { AccountType } from '@/libs/constants/accounts';
import { BitsHandler } from './BitsHandler';
import { checkHasRequiredBit } from './requiredBits';
import type { RightsAccount } from './types';

/**
 * Positions, not masks: canBudget at 3 stands for the value 8.
 */
const MANAGER_BITS = {
  isProjectManager: 0,
  isPeopleManager: 1,
  canCreateEditPeople: 2,
  canBudget: 3,
} as const;
const MEMBER_BITS = { canView: 0, canEdit: 1 } as const;

export type ManagerAccess = Record<keyof typeof MANAGER_BITS, boolean>;
export type MemberAccess = Record<keyof typeof MEMBER_BITS, boolean>;

type AccountAccess = Pick<RightsAccount, 'access'>;

/**
 * An own-property test keeps inherited names such as toString from passing as rights.
 */
const isManagerKey = (key: string): key is keyof ManagerAccess => Object.hasOwn(MANAGER_BITS, key);
const isMemberKey = (key: string): key is keyof MemberAccess => Object.hasOwn(MEMBER_BITS, key);

/**
 * A missing access counts as 0, and the other 31 bits keep their values.
 */
function withBit(access: number | undefined, bit: number, on: unknown): number {
  const bits = BitsHandler.from(32, access);
  bits.set(bit, on);
  return bits.toNumber();
}

export function getManagerAccessBit(key: string): number {
  if (!isManagerKey(key)) throw new Error('Unknown Key');
  return MANAGER_BITS[key];
}

export const setManagerAccess = (access: number | undefined, key: string, on: unknown): number =>
  withBit(access, getManagerAccessBit(key), on);

export function getManagerAccess({ access = 0 }: AccountAccess): ManagerAccess {
  return {
    isProjectManager: checkHasRequiredBit(access, MANAGER_BITS.isProjectManager),
    isPeopleManager: checkHasRequiredBit(access, MANAGER_BITS.isPeopleManager),
    canCreateEditPeople: checkHasRequiredBit(access, MANAGER_BITS.canCreateEditPeople),
    canBudget: checkHasRequiredBit(access, MANAGER_BITS.canBudget),
  };
}

/**
 * Unknown keys return the access unchanged instead of throwing.
 */
export const setMemberAccess = (access: number, key: string, on: unknown): number =>
  isMemberKey(key) ? withBit(access, MEMBER_BITS[key], on) : access;

export function getMemberAccess({ access = 0 }: AccountAccess): MemberAccess {
  return {
    canView: checkHasRequiredBit(access, MEMBER_BITS.canView),
    canEdit: checkHasRequiredBit(access, MEMBER_BITS.canEdit),
  };
}

/** Whether the account may have a management group. */
export function checkIsPeopleManager(
  account?: Pick<RightsAccount, 'access' | 'account_type'> | null,
): boolean {
  // A null or absent account ends in the default branch. Access is read for managers only.
  switch (account?.account_type) {
    case AccountType.AccountOwner:
    case AccountType.Admin:
    case AccountType.Billing:
      return true;
    case AccountType.Manager:
      return getManagerAccess(account).isPeopleManager;
    default:
      return false;
  }
}

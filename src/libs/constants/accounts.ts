/*
 * Numbers the account types and gives them fixed names and translated labels. The numbers key the
 * label map, so a new type needs an entry in the enum, the names and the map.
 */
import { t } from '../i18n/t';

export enum AccountType {
  AccountOwner = 1,
  Admin = 2,
  ProjectManager = 3,
  Member = 4,
  Billing = 5,
  DepartmentManager = 6,
  Manager = 7,
}

export const AccountTypeName = {
  AccountOwner: 'AccountOwner',
  Admin: 'Admin',
  ProjectManager: 'ProjectManager',
  Member: 'Member',
  Billing: 'Billing',
  DepartmentManager: 'DepartmentManager',
  Manager: 'Manager',
} as const;
/**
 * The union of the name texts, under the same identifier as the object.
 */
export type AccountTypeName = (typeof AccountTypeName)[keyof typeof AccountTypeName];

/**
 * A function, so that the labels are translated at each call and not once when the module loads.
 * An unknown number yields undefined, although the type says string.
 */
export function getAccountTypeToLabelMap(): Record<number, string> {
  return {
    [AccountType.AccountOwner]: t('pd81Qb', 'Account Owner'),
    [AccountType.Admin]: t('U3pytU', 'Admin'),
    [AccountType.ProjectManager]: t('mYy6lf', 'Project Manager'),
    [AccountType.Member]: t('OvoEq7', 'Member'),
    [AccountType.Billing]: t('R+w/Va', 'Billing'),
    [AccountType.DepartmentManager]: t('QgM4hJ', 'Department Manager'),
    [AccountType.Manager]: t('dtOoGl', 'Manager'),
  };
}

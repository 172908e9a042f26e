/*
 * Numbers the kinds of people and maps each number to a label that is translated anew at every
 * call.
 */
import { t } from '../i18n/t';

export enum PersonType {
  EMPLOYEE = 1,
  CONTRACTOR = 2,
  PLACEHOLDER = 3,
}

export function getPersonTypeToLabelMap(): Record<number, string> {
  return {
    [PersonType.EMPLOYEE]: t('Flmwkt', 'Employee'),
    [PersonType.CONTRACTOR]: t('pMSeeN', 'Contractor'),
    [PersonType.PLACEHOLDER]: t('hx1ePY', 'Placeholder'),
  };
}

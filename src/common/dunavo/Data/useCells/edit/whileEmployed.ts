import { getErrorMessage } from '../../../../lib/request/handleFail';
import { PERSON_DATE_OUT_OF_RANGE } from '../calendar/personDateError';

export const isOutOfEmployment = (error: unknown): boolean =>
  getErrorMessage(error) === PERSON_DATE_OUT_OF_RANGE;

/** What the search finds; nothing when it leaves the person's employment. */
export const whileEmployed = <Found>(search: () => Found): Found | undefined => {
  try {
    return search();
  } catch (error) {
    if (isOutOfEmployment(error)) return undefined;
    throw error;
  }
};

/*
 * Translates a person's type fields into the words that person-type suggestions carry.
 */
import { type Person, PersonType } from '@/libs/types/person';

const WORDS_BY_TYPE: Partial<Record<PersonType, string>> = {
  [PersonType.EMPLOYEE]: 'Employee',
  [PersonType.CONTRACTOR]: 'Contractor',
};

/** The person-type suggestions that the person answers to. */
export const getPersonStatuses = ({
  employee_type,
  people_type_id,
}: Pick<Person, 'employee_type' | 'people_type_id'>): string[] => {
  // A placeholder gets this word alone, without full-time or part-time.
  if (people_type_id === PersonType.PLACEHOLDER) return ['Placeholder'];
  const word = WORDS_BY_TYPE[people_type_id];
  // A contractor with employee_type 1 gives "Full-time" and "Contractor"; any employee_type but 1
  // gives "Part-time".
  return [employee_type === 1 ? 'Full-time' : 'Part-time', ...(word ? [word] : [])];
};

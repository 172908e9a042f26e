import { PersonType } from '@/libs/constants/people';
import type { Person } from '@/libs/types/person';

export const isPlaceholder = ({ people_type_id }: Partial<Pick<Person, 'people_type_id'>>) =>
  Number(people_type_id) === PersonType.PLACEHOLDER;

import type { RawPerson } from '@/libs/types/person';
import { operationsOf } from './operationsOf';

type PersonOperations = {
  createPerson: (fields: object) => Promise<RawPerson>;
  updatePerson: (fields: object, id: number) => Promise<RawPerson>;
};

export const { createPerson, updatePerson } = operationsOf<PersonOperations>({
  createPerson: { verb: 'post', at: 'v3', path: 'people', payload: (fields) => fields },
  updatePerson: {
    verb: 'put',
    at: 'v3',
    path: (_fields, id) => `people/${id}`,
    payload: (fields) => fields,
  },
});

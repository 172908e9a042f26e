import type { Person } from '@/libs/types/person';
import { api3 } from '../../api3/api3';
import { readList } from '../../api3/helpers/readAnswer';
import { createSliceLoader } from '../../lib/answers/createSliceLoader';
import { keyBy } from '../../lib/keyBy';
import { logFailure } from '../../lib/logFailure';
import { sanitizeFetchedPerson } from '../../lib/people/sanitizeFetchedPerson';
import type { PeopleAction } from './actionRecords';
import { PEOPLE_LOAD_FAILED, PEOPLE_LOAD_FINISH, PEOPLE_LOAD_START } from './actionTypes';

export const ensurePeopleLoaded = createSliceLoader<PeopleAction, Record<number, Person>>(
  'people',
  {
    start: { type: PEOPLE_LOAD_START },
    load: async () => {
      const rows = readList(await api3.getAllPeople(), 'people');
      return keyBy(rows.map(sanitizeFetchedPerson), 'people_id');
    },
    finish: (people) => ({ type: PEOPLE_LOAD_FINISH, people }),
    fail: { type: PEOPLE_LOAD_FAILED, keepPeople: true },
    report: logFailure,
  },
);

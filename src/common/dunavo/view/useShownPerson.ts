import { useCallback, useState } from 'react';
import type { MergedUser } from '@/libs/types/currentUser';
import { getLastShown, rememberShown } from './singleUserMemory';

/** The person of the single-user view: at first the one shown last, else the user. */
export const useShownPerson = ({ cid, people_id }: Pick<MergedUser, 'cid' | 'people_id'>) => {
  const [suvPersonId, setPersonId] = useState(
    () => getLastShown(cid).SUV_CURRENT_PERSON_ID ?? people_id ?? null,
  );

  const setSuvPersonId = useCallback(
    (personId: number | null) => {
      if (typeof personId === 'function') throw new Error('not supported');
      rememberShown(cid, { SUV_CURRENT_PERSON_ID: personId });
      setPersonId(personId);
    },
    [cid],
  );

  return { suvPersonId, setSuvPersonId };
};

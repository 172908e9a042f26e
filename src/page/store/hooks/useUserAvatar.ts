/*
 * Joins the account of the signed-in user with their person for display, and adds an upload bound
 * to the ids of both. The result is memoized and changes only with the user, the people or the
 * dispatch.
 */
import { useCallback, useMemo } from 'react';
import { uploadAvatar } from '../actions';
import { useTimerAppDispatchStrict } from '../storeAccess';
import { usePeopleMap, useUser } from './records';

/** Name and picture of the signed-in user: those of their person, where there are any. */
export const useUserAvatar = () => {
  const dispatch = useTimerAppDispatchStrict();
  const user = useUser();
  const people = usePeopleMap();

  const upload = useCallback(
    (data: Blob): Promise<void> => {
      const { people_id: personId, account_id: accountId } = user;
      return dispatch(uploadAvatar({ personId, accountId, myInfo: false }, data));
    },
    [dispatch, user],
  );

  return useMemo(() => {
    // A user without a person and a person missing from the map both give undefined. The name and
    // the picture then fall back on the account separately, also when the person's own is empty.
    const person = user.people_id ? people[user.people_id] : undefined;
    return {
      name: person?.name || user.name,
      url: person?.avatar_file || user.avatar_file,
      upload,
    };
  }, [people, upload, user]);
};

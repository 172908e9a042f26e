import { useMemo } from 'react';
import { prefetchTaskMetas } from '../../actions/taskMetas/taskMetas';
import { getUser } from '../../selectors/currentUser/getUser';
import { getLastProject } from '../../selectors/projects/defaultProject';
import { useAppStoreStrict } from '../../store';

/** Loads task names before a form needs them, as while the pointer rests on a project's item. */
export const useTaskMetasPrefetch = () => {
  const store = useAppStoreStrict();

  return useMemo(() => {
    const prefetch = (projectId: number | null | undefined) => {
      if (getUser(store.getState()).shared_link_view) return;
      void store.dispatch(prefetchTaskMetas(projectId));
    };
    return {
      prefetchTaskMetas: prefetch,
      /** Does nothing in the timer, whose store keeps no record of the last project. */
      prefetchLastProjectTasks: () => {
        const projectId = getLastProject(store.getState())?.project_id;
        if (projectId) prefetch(Number(projectId));
      },
    };
  }, [store]);
};

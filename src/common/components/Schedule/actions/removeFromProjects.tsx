import type { ReactNode } from 'react';
import { updatePersonProjects } from '@/common/actions/people/personProjects';
import { logFailure } from '@/common/lib/logFailure';
import { handleFail } from '@/common/lib/request/handleFail';
import type { AppDispatch } from '@/common/state/appThunk';
import { t } from '@/libs/i18n/t';
import type { Person } from '@/libs/types/person';
import type { Project } from '@/libs/types/project';
import type { Task } from '@/libs/types/task';

type Context = {
  /** The tasks are missing while some that aren't loaded may be among them. */
  reduxData: {
    tasks: Readonly<Record<string, Pick<Task, 'people_ids' | 'project_id'>>> | null;
  };
  reduxDispatch: AppDispatch;
  confirmDelete: (request: { title: string; message: ReactNode; onDelete: () => void }) => void;
};

type LeftProject = Pick<Project, 'project_id' | 'project_name'>;

/** Gives the operation that takes somebody out of projects, and asks first where they may have tasks. */
export const removeFromProjects =
  ({ reduxData, reduxDispatch, confirmDelete }: Context) =>
  (person: Pick<Person, 'people_id' | 'name'>, projects: readonly LeftProject[]): void => {
    if (projects.length === 0) return;
    const ids = projects.map(({ project_id }) => project_id);
    const remove = async () => {
      try {
        await reduxDispatch(updatePersonProjects(person.people_id, { add: [], del: ids }));
      } catch (error) {
        logFailure('Failed to remove somebody from projects', error);
        handleFail('the removal from projects');
      }
    };

    const { tasks } = reduxData;
    const mayHaveTasks =
      !tasks ||
      Object.values(tasks).some(
        ({ people_ids, project_id }) =>
          people_ids.includes(person.people_id) && ids.includes(project_id),
      );
    if (!mayHaveTasks) {
      void remove();
      return;
    }

    const isOne = projects.length === 1;
    const these = isOne ? 'this project' : 'these projects';
    confirmDelete({
      title: `Remove from ${isOne ? 'project' : 'projects'}?`,
      message: (
        <>
          <p>
            {t('xdfVTz', "You're about to remove")} <strong>{person.name}</strong>{' '}
            {t('GtmO8/', 'from')} {these}:
          </p>
          <ul>
            {projects.map(({ project_id, project_name }) => (
              <li key={project_id}>
                <strong>{project_name}</strong>
              </li>
            ))}
          </ul>
          <p>
            {t('ttRfAO', 'All tasks allocated to this person for {these} will be deleted.', {
              these,
            })}
          </p>
        </>
      ),
      onDelete: remove,
    });
  };

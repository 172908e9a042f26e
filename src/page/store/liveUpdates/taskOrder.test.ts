import {
  deleteTask,
  fetchTask,
  fetchTasksWithDates,
  insertTask,
  replaceTask,
  splitTask,
  updateTask,
} from '@/common/actions/tasks';
import { getFullTasksList } from '@/common/selectors/tasks';
import { testInAnyOrder } from '@/common/store/testing/testInAnyOrder';
import type { Task } from '@/libs/types/task';
import { applyLiveUpdate, createSharedPageStore } from './testing/sharedPage';

const ALL_DAYS = ['2000-01-01', '2100-01-01'] as const;
const PATH = '/svc/api3/v3/tasks';

testInAnyOrder('own edits, echoes and changes of others lead to one store in any order', {
  prepare: ({ tasks }) => {
    tasks.splice(0, 6);
    tasks.splice(4);
  },
  load: ({ dispatch }) => dispatch(fetchTasksWithDates(...ALL_DAYS)),
  getRows: ({ getState }) =>
    getFullTasksList(getState()).map(
      ({
        created,
        created_by,
        modified,
        modified_by,
        createdTs,
        replacesTempId,
        notes,
        ...task
      }) => ({
        ...task,
        notes: notes.slice(0, 250),
      }),
    ),
  applyUpdate: applyLiveUpdate,
  createStore: createSharedPageStore,

  getEdits: ({ dispatch, getState }, company, { below, pick }) => {
    const dates = () => {
      const first = 11 + below(4);
      return { start_date: `2024-03-${first}`, end_date: `2024-03-${first + below(4)}` };
    };
    const change = () =>
      pick([
        { hours: below(9) },
        dates(),
        { notes: `Note ${below(9)}` },
        { project_id: 1 + below(3) },
        { task_meta_id: null, name: `Name ${below(3)}` },
      ]);
    const ofTask = (edit: (task: Task) => unknown) => () => {
      const task = pick(getFullTasksList(getState()));
      return task && edit(task);
    };
    const anyPath = () => `${PATH}/${pick(company.tasks)?.task_id}`;
    return {
      own: [
        ofTask((task) => dispatch(updateTask({ ...task, ...change() }))),
        // Dragged: the schedule changes the stored record itself.
        ofTask((task) => {
          const originalEntity = { ...task };
          return dispatch(updateTask(Object.assign(task, dates()), { originalEntity }));
        }),
        // Refused: a task needs people.
        ofTask((task) => dispatch(updateTask({ ...task, ...change(), people_ids: [] }))),
        ofTask((task) => {
          const added = { ...task, task_id: `${below(1e9)}.5`, start_date: task.end_date };
          return dispatch(splitTask([{ entity: task, originalEntity: task }, { entity: added }]));
        }),
        ofTask((task) => dispatch(deleteTask(task))),
        ofTask(({ task_id, ...task }) => dispatch(insertTask({ ...task, ...dates() }))),
        ofTask(({ task_id, ...task }) => dispatch(replaceTask({ ...task, ...dates() }))),
        ofTask((task) => dispatch(fetchTask(task.task_id))),
        () => dispatch(fetchTasksWithDates(...ALL_DAYS, below(2) === 0)),
      ],
      foreign: [
        () => ['PUT', anyPath(), change()],
        () => ['PUT', anyPath(), change()],
        () => ['POST', PATH, { ...pick(company.tasks), task_id: undefined, ...dates() }],
        () => ['DELETE', anyPath()],
      ],
    };
  },
});

import { useEffect, useRef, useState } from 'react';
import { useControllableState } from '@/libs/hooks/useControllableState';
import { useOnMount } from '@/libs/hooks/useOnMount';
import { fetchTaskMetas } from '../../actions/taskMetas/taskMetas';
import { getTaskMetasOptions } from '../../selectors/taskMetas';
import { useAppDispatchStrict, useAppSelectorStrict } from '../../store';

/** A form without a project or a phase may hold 0 or nothing. */
type Id = number | null | undefined;

export type TaskMetaValue = {
  taskMetaId: number | null;
  /** Empty for none. */
  taskName: string;
};

/** As the task select reports it: without a name when it was cleared. */
type TaskChoice = Pick<TaskMetaValue, 'taskMetaId'> & Partial<TaskMetaValue>;

type TaskMetasParams = {
  projectId: Id;
  phaseId?: Id;
  /** The record that is edited, or that a new one starts from. */
  entity?: { task_meta_id?: number | null; task_name?: string | null } | null;
  /** When given, the caller holds the value. */
  controlledState?: TaskMetaValue;
  onChange?: (value: TaskMetaValue) => void;
};

/** The project and phase whose names are on offer while those of another project load. */
type LoadingMarker = { prevProjectId: Id; prevPhaseId: Id };

const NO_TASK: TaskMetaValue = { taskMetaId: null, taskName: '' };

const isSame = (one: Id, other: Id) => (one || 0) === (other || 0);

/** The state of a form's task field: its value and the names that its project offers. */
export const useTaskMetas = ({
  projectId,
  phaseId,
  entity,
  controlledState,
  onChange,
}: TaskMetasParams) => {
  const dispatch = useAppDispatchStrict();
  const { loadState, taskMetas, lastDeletedIds } = useAppSelectorStrict((state) => state.taskMetas);

  const [startingName] = useState(entity?.task_name);
  const [value = NO_TASK, setValue] = useControllableState<TaskMetaValue>({
    prop: controlledState,
    defaultProp: { taskMetaId: entity?.task_meta_id ?? null, taskName: entity?.task_name ?? '' },
    onChange,
  });
  const [forceShowTaskField, setForceShowTaskField] = useState(false);

  const isLoaded = (id: Id) => Boolean(id) && loadState[Number(id)] === 'LOADED';
  const current: LoadingMarker = { prevProjectId: projectId, prevPhaseId: phaseId };
  const [marker, setMarker] = useState(isLoaded(projectId) ? null : current);

  const loadNames = async (id: Id) => {
    setMarker(id && !isLoaded(id) ? current : null);
    try {
      await dispatch(fetchTaskMetas(id));
    } finally {
      // After a failure too: the names on offer may be those of another project.
      setMarker(null);
    }
  };
  useOnMount(() => {
    // The store has the failure on record, and the form shows a project without names.
    loadNames(projectId).catch(() => {});
  });

  const data = getTaskMetasOptions(
    taskMetas,
    marker ? marker.prevProjectId : projectId,
    marker ? marker.prevPhaseId : phaseId,
    startingName,
  );

  const isFromFormerProject = useRef(false);
  const change = (next: TaskMetaValue) => {
    isFromFormerProject.current = false;
    setValue(next);
  };
  const clearTask = () => {
    change({ ...NO_TASK });
    setForceShowTaskField(false);
  };

  // What was chosen while the former project's names were on offer has to be one of these too.
  useEffect(() => {
    if (marker || !isFromFormerProject.current) return;
    const namesake = data.find(({ task_name }) => task_name === value.taskName);
    change({ taskMetaId: namesake?.task_meta_id ?? null, taskName: namesake?.task_name ?? '' });
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a deletion counts once
  useEffect(() => {
    if (value.taskMetaId && lastDeletedIds?.has(value.taskMetaId)) change({ ...NO_TASK });
  }, [lastDeletedIds]);

  const showEditTaskField = forceShowTaskField || data.some(({ task_name }) => task_name);
  return {
    ...value,
    data,
    showEditTaskField,
    showNoTaskLine: !showEditTaskField && !marker,
    loading: Boolean(marker),
    forceShowTaskField,
    onTaskInputChange: (text: string) => change({ taskMetaId: null, taskName: text }),
    onTaskChange: ({ taskMetaId, taskName = '' }: TaskChoice) => {
      change({ taskMetaId, taskName });
      isFromFormerProject.current =
        taskMetaId !== null && marker !== null && !isSame(marker.prevProjectId, projectId);
    },
    /** To be called before the form holds the new project. Rejects when its names don't load. */
    onProjectChange: async (id: Id) => {
      if (isSame(id, projectId)) return;
      clearTask();
      await loadNames(id);
    },
    onPhaseChange: (id: Id) => {
      if (!isSame(id, phaseId)) clearTask();
    },
    onForceShowTaskField: setForceShowTaskField,
  };
};

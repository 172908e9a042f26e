import { useEffect, useRef, useState } from 'react';
import { useFormContext, useWatch } from 'react-hook-form';
import { fetchTaskMetas } from '@/common/actions/taskMetas/taskMetas';
import { TaskNameSelect, type TaskNameSelectHandle } from '@/common/components/TaskNameSelect';
import { validateTaskName } from '@/common/components/TaskNameSelect/validateTaskName';
import { Rights } from '@/common/lib/acl/rights';
import { useTaskMetas } from '@/common/lib/hooks/useTaskMetas';
import { getDefaultPhaseForDate } from '@/common/lib/scheduleUtils';
import type { PhaseOption } from '@/common/selectors/phases/phaseOptions';
import { useAppSelectorStrict, useAppStoreStrict } from '@/common/store';
import { parseTavroDate } from '@/libs/dates/dateText';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { noop } from '@/libs/utils/noop';
import { trimName } from '@/libs/utils/strings';
import { adaptFormFieldError } from '@/ui/deprecated/Input/adaptFormFieldError';
import { TextButton } from '@/ui/deprecated/Kestova/Buttons/TextButton';
import RichText from '@/ui/deprecated/Kestova/RichText';
import { retryLoad } from '../../lib/persistLoad';
import {
  ProjectsOptionsType,
  useProjectsMap,
  useProjectsOptions,
  useUser,
} from '../../store/hooks';
import { ErrorMessage } from './ErrorMessage';
import type { PendingEntry } from './PendingEntry';
import type { TaskFormValues } from './TaskFormValues';
import { ActionButton, NotesWrapper } from './TaskModalForm.styles';
import { TaskPhaseField } from './TaskPhaseField';
import { TaskProjectField, type TaskProjectFieldHandle } from './TaskProjectField';
import { addTask, buttons, failure, fields, footer, taskField } from './taskModalForm.css';
import { useFormFieldValidation } from './useFormFieldValidation';

const NO_PROJECTS = "You don't have any active projects. Visit Tavro on the web to create one";
/** Of a start, for task names that may never come. */
const LONGEST_WAIT_MS = 10_000;

interface TaskModalFormProps {
  entity: PendingEntry & { task_name?: string };
  /** By project. */
  phasesOptions: Partial<Record<number, PhaseOption[]>>;
  isShown?: boolean;
  submit: () => void;
  hide: () => void;
}

export const TaskModalForm = ({
  entity,
  phasesOptions,
  isShown = true,
  submit,
  hide,
}: TaskModalFormProps) => {
  const { control, setValue, clearErrors, formState } = useFormContext<TaskFormValues>();
  const { errors, isSubmitting, submitCount } = formState;
  const [date, chosenProjectId, chosenPhaseId, taskName, taskMetaId, notes] = useWatch({
    control,
    name: ['date', 'project_id', 'phase_id', 'task_name', 'task_meta_id', 'notes'],
  });
  const user = useUser();
  const projectsMap = useProjectsMap();
  const projectsOptions = useProjectsOptions(ProjectsOptionsType.Schedule);

  // What was chosen may have gone since.
  const isProjectOffered = projectsOptions.some(({ options }) =>
    options.some(({ value }) => value === String(chosenProjectId)),
  );
  const projectId = isProjectOffered ? chosenProjectId : 0;
  const project = projectsMap[projectId];
  const phases = phasesOptions[projectId] ?? [];
  const phaseId = phases.some(({ phase_id }) => phase_id === chosenPhaseId) ? chosenPhaseId : 0;

  const task = useTaskMetas({
    projectId,
    phaseId,
    entity,
    controlledState: { taskMetaId, taskName },
    onChange: (value) => {
      setValue('task_name', value.taskName);
      setValue('task_meta_id', value.taskMetaId);
    },
  });
  // It waits for the names: whoever types ahead would meet another field in its place.
  const isTaskFieldShown = !projectId || task.loading || task.showEditTaskField;
  const { dispatch, getState } = useAppStoreStrict();
  const namesState = useAppSelectorStrict(({ taskMetas }) => taskMetas.loadState[projectId]);
  const [lateProjectId, setLateProjectId] = useState<number>();
  if (namesState === 'LOAD_FAILED' && lateProjectId !== projectId) setLateProjectId(projectId);
  // Also while they are asked for again.
  const areNamesLate = lateProjectId === projectId && namesState !== 'LOADED';
  useEffect(() => {
    if (!areNamesLate) return;
    const leaving = new AbortController();
    const load = async () => {
      await dispatch(fetchTaskMetas(projectId)).catch(noop);
      return getState().taskMetas.loadState[projectId] === 'LOADED';
    };
    void retryLoad(load, leaving.signal);
    return () => leaving.abort();
  }, [areNamesLate, projectId, dispatch, getState]);
  const areNamesMissing = task.loading || (namesState === 'LOADING' && task.data.length === 0);
  const mayCreateTask = Rights.canCreateTaskMeta(user, { project });
  const isNameOffered = task.data.some(({ task_name }) => task_name === taskName);
  // Who may not make names sees those on offer alone.
  const isNameShown = mayCreateTask || areNamesMissing || isNameOffered;
  const shownTaskName = isNameShown ? taskName : '';

  useFormFieldValidation(
    'project_id',
    useCallbackRef((id: number) => {
      if (Object.keys(projectsMap).length === 0) return NO_PROJECTS;
      return id ? undefined : 'Project is required';
    }),
  );
  useFormFieldValidation(
    'task_name',
    useCallbackRef(
      (taskName: string) =>
        // Those on offer until its names are there may be another project's.
        project &&
        validateTaskName({ project, taskName, taskMetas: areNamesMissing ? [] : task.data })?.[0],
    ),
  );

  const projectField = useRef<TaskProjectFieldHandle>(null);
  const taskNameField = useRef<TaskNameSelectHandle>(null);
  const startButton = useRef<HTMLButtonElement>(null);

  // An open list would hide the message below its field.
  const staysClosed = useRef(false);
  const keepClosed = () => staysClosed.current;

  // biome-ignore lint/correctness/useExhaustiveDependencies: as it appears, after each submission
  useEffect(() => {
    if (!isShown) return clearErrors();
    staysClosed.current = true;
    if (errors.root) startButton.current?.focus({ preventScroll: true });
    else if (errors.task_name && !errors.project_id) taskNameField.current?.focus();
    else projectField.current?.focus();
    staysClosed.current = false;
  }, [submitCount, isShown]);

  useEffect(() => {
    if (task.forceShowTaskField) taskNameField.current?.focus();
  }, [task.forceShowTaskField]);

  // Only its names tell whether work on a project with a locked list needs one.
  const [isStartDue, setIsStartDue] = useState(false);
  const isStartHeld = areNamesMissing && project?.locked_task_list === 1;
  const start = useCallbackRef(() => {
    setIsStartDue(false);
    if (!isShown) return;
    // What is sent is what is shown.
    setValue('project_id', projectId);
    setValue('phase_id', phaseId);
    // Only a name as it is on offer leads to its work.
    setValue('task_name', isNameOffered ? shownTaskName : trimName(shownTaskName));
    submit();
  });
  useEffect(() => {
    if (!isStartDue) return;
    if (!isStartHeld) return start();
    const wait = setTimeout(start, LONGEST_WAIT_MS);
    return () => clearTimeout(wait);
  }, [isStartDue, isStartHeld, start]);

  const handleProjectChange = (id: number, isSettled = false) => {
    if (id === projectId) return;
    setIsStartDue(false);
    // Without its names, which the store knows to be missing, the project can be worked on.
    task.onProjectChange(id).catch(() => {});
    // Unless a project gives way to one that somebody chose, the task beside it is what they see and mean.
    if (taskName && (isSettled || !projectId)) task.onTaskInputChange(taskName);
    setValue('project_id', id);
    setValue(
      'phase_id',
      getDefaultPhaseForDate({ phases: phasesOptions[id], start: parseTavroDate(date) }),
    );
    clearErrors();
  };

  const handlePhaseChange = (id: number) => {
    if (id === phaseId) return;
    task.onPhaseChange(id);
    setValue('phase_id', id);
  };

  return (
    <div className={fields}>
      <TaskProjectField
        ref={projectField}
        projectsOptions={projectsOptions}
        value={projectId}
        error={errors.project_id?.message}
        onChange={handleProjectChange}
        onFocus={keepClosed}
      />
      {projectId > 0 && task.showNoTaskLine && mayCreateTask && (
        <div className={addTask}>
          <TextButton
            appearance="zorl-fill"
            onClick={(event) => {
              event.preventDefault();
              task.onForceShowTaskField(true);
            }}
          >
            Add task
          </TextButton>
          {taskName}
        </div>
      )}
      {phases.length > 0 && (
        <TaskPhaseField
          options={phases}
          value={phaseId}
          projectColor={project?.color}
          onChange={handlePhaseChange}
        />
      )}
      {areNamesLate && (
        <p role="status" className={addTask}>
          The project’s tasks couldn’t be loaded yet
        </p>
      )}
      {isTaskFieldShown && (
        <div className={taskField}>
          <TaskNameSelect
            ref={taskNameField}
            taskNames={task.data}
            project={project}
            value={taskName}
            taskErrors={adaptFormFieldError(project && errors.task_name)}
            hideDropdownIcon
            settlesText={!mayCreateTask}
            autoFocus={false}
            onFocus={() => {
              // Names that arrive meanwhile, or none, don't take it from whoever types.
              task.onForceShowTaskField(true);
              return keepClosed();
            }}
            onInputChange={(text) => {
              task.onTaskInputChange(text);
              clearErrors();
            }}
            onChange={(choice) => {
              // Chosen among the former project's names, it is a new one here.
              const isNew = task.loading && mayCreateTask;
              task.onTaskChange(isNew ? { ...choice, taskMetaId: null } : choice);
              clearErrors();
            }}
            onBlur={() => task.onForceShowTaskField(false)}
          />
        </div>
      )}
      <NotesWrapper>
        <RichText
          label="Notes"
          value={notes}
          maxLength={1500}
          mentionsEnabled={false}
          onChange={({ text }) => setValue('notes', text)}
        />
      </NotesWrapper>
      <div className={footer}>
        {errors.root && (
          <div className={failure}>
            <ErrorMessage message={errors.root.message} />
          </div>
        )}
        <div className={buttons}>
          <ActionButton
            ref={startButton}
            isFilled
            loader={isStartDue}
            onClick={(event) => {
              // The button has dropped it, and Escape is heard in the sheet alone.
              event.currentTarget.focus();
              // Pressed without a pointer, too, what stands in the fields is what starts.
              projectField.current?.settle();
              taskNameField.current?.settle();
              if (!isSubmitting) setIsStartDue(true);
            }}
          >
            Start timer
          </ActionButton>
          <ActionButton
            onClick={(event) => {
              event.preventDefault();
              hide();
            }}
          >
            Cancel
          </ActionButton>
        </div>
      </div>
    </div>
  );
};

import { deepEqual } from 'fast-equals';
import { memo, useEffectEvent, useLayoutEffect, useState } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import { getDefaultPhaseForDate } from '@/common/lib/scheduleUtils';
import { parseTavroDate } from '@/libs/dates/dateText';
import { getTodaysDate } from '@/libs/dates/getTodaysDate';
import { useTimerAppSelectorStrict } from '../../store';
import { PhasesOptionsType, useLastUpdatedProject, usePhasesOptions } from '../../store/hooks';
import { isWorkStarted } from './isWorkStarted';
import type { PendingEntry } from './PendingEntry';
import type { NewWork, TaskFormValues, UnsentWork } from './TaskFormValues';
import { TaskModalForm } from './TaskModalForm';
import { forgetUnsentWork } from './unsentWork';

const NOBODY = 'You aren’t on your team’s list of people yet. Ask an admin to add you';
const NOT_STARTED = 'The timer didn’t start. Please try again';

interface TaskModalContentProps {
  loggedTime: PendingEntry;
  /** What was typed before, when its timer didn't start. */
  unsentWork?: UnsentWork;
  /** False while the sheet is put away with what was typed. */
  isShown?: boolean;
  createLoggedTime: (work: NewWork) => Promise<void> | undefined;
  hide: () => void;
}

export const TaskModalContent = memo(
  ({ loggedTime, unsentWork, isShown = true, createLoggedTime, hide }: TaskModalContentProps) => {
    const phasesOptions = usePhasesOptions(PhasesOptionsType.Schedule);
    const lastProjectId = useLastUpdatedProject();
    const [isForToday] = useState(
      () => unsentWork?.isForToday ?? loggedTime.date === getTodaysDate(),
    );

    const getInitialValues = (): TaskFormValues => {
      const { date, people_id, hours } = loggedTime;
      const project_id = unsentWork?.project_id ?? lastProjectId ?? 0;
      const phase_id =
        unsentWork?.phase_id ??
        getDefaultPhaseForDate({ phases: phasesOptions[project_id], start: parseTavroDate(date) });
      return {
        date,
        reference_date: date,
        people_id,
        hours,
        project_id,
        phase_id,
        task_name: unsentWork?.task_name ?? '',
        task_meta_id: null,
        notes: unsentWork?.notes ?? '',
      };
    };

    const [defaultValues] = useState(getInitialValues);
    const [errors] = useState(
      () =>
        unsentWork && { root: { type: 'unsent', message: unsentWork.prohibition ?? NOT_STARTED } },
    );
    const form = useForm<TaskFormValues>({
      defaultValues,
      errors,
      reValidateMode: 'onSubmit',
      shouldFocusError: false,
    });

    const isStarted = useTimerAppSelectorStrict(
      (state) => unsentWork !== undefined && isWorkStarted(state, unsentWork),
    );
    const takeBack = useEffectEvent(() => {
      if (unsentWork) forgetUnsentWork(unsentWork);
      form.clearErrors('root');
      // The name's id comes by itself.
      const { task_meta_id } = defaultValues;
      const isUnchanged = deepEqual({ ...form.getValues(), task_meta_id }, defaultValues);
      if (isUnchanged) hide();
    });
    useLayoutEffect(() => {
      if (isStarted) takeBack();
    }, [isStarted]);

    const submit = form.handleSubmit(async ({ task_meta_id: _, people_id, ...work }) => {
      if (people_id == null) {
        form.setError('root', { message: NOBODY });
        return;
      }
      const today = getTodaysDate();
      const days = isForToday && { date: today, reference_date: today };
      await createLoggedTime({ ...work, people_id, ...days });
    });

    return (
      <FormProvider {...form}>
        <TaskModalForm
          entity={{ ...loggedTime, task_name: defaultValues.task_name }}
          phasesOptions={phasesOptions}
          isShown={isShown}
          submit={submit}
          hide={hide}
        />
      </FormProvider>
    );
  },
);

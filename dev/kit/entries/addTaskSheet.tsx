/*
 * Shows the add-task sheet in two ways: its content standing open in a frame, and the real modal
 * behind a button. Both read a company store that createState fills beforehand, so task names need
 * no request. The open sheets get callbacks that do nothing and therefore stay as they are, while
 * Opener holds the entry that decides whether the modal is there.
 */
import { useState } from 'react';
import { mapRawTaskMetaToTaskMeta } from '@/common/actions/taskMetas/taskMetas';
import { groupBy } from '@/common/lib/records/groupBy';
import { createCompanyStore } from '@/common/store/testing/createCompanyStore';
import { formatToTavroDate } from '@/libs/dates/dateText';
import { asyncNoop, noop } from '@/libs/utils/noop';
import type { PendingEntry } from '@/page/components/TimerSingleDayView/PendingEntry';
import type { UnsentWork } from '@/page/components/TimerSingleDayView/TaskFormValues';
import { TaskModal } from '@/page/components/TimerSingleDayView/TaskModal';
import { TaskModalContent } from '@/page/components/TimerSingleDayView/TaskModalContent';
import { heading } from '@/page/components/TimerSingleDayView/taskModal.css';
import { colors } from '@/page/theme';
import { TASK_NAMES } from '../../service/company/projects';
import type { Entry } from '../Entry';
import { SignedInFrame } from '../SignedInFrame';

/** A company of which all is there, the task names too. */
const createState = (projectId: number) => {
  // The store's own taskMetas are taken out so that the rest can be spread and the names put in
  // below, keyed by project id.
  const { taskMetas, ...state } = createCompanyStore('Anton').getState();
  const names = groupBy(TASK_NAMES.map(mapRawTaskMetaToTaskMeta), ({ project_id }) => project_id);
  // What is on its way isn't asked for again.
  const loadState = Object.fromEntries(Object.keys(names).map((id) => [id, 'LOADING'] as const));
  return {
    ...state,
    taskMetas: { ...taskMetas, taskMetas: names, loadState },
    lastUpdated: { projectId },
  };
};

/**
 * A function and not a constant, so that each sheet opened gets the date of that moment and an
 * entry of its own.
 */
const createEntry = (): PendingEntry => ({
  date: formatToTavroDate(new Date()),
  people_id: 1,
  hours: 0,
});

/**
 * Unlike a new entry it has a fixed date and comes with project, phase, task and notes, so the
 * sheet has something to fill its fields with.
 */
const UNSENT: UnsentWork = {
  id: 'unsent',
  account_id: undefined,
  pressedAt: 0,
  seen: [],
  date: '2026-05-14',
  reference_date: '2026-05-14',
  isForToday: true,
  people_id: 1,
  hours: 0,
  project_id: 1,
  phase_id: 12,
  task_name: 'Usability test',
  notes: 'Five people, the shelf first.',
};

/**
 * The heading is drawn here because the content is used without the modal around it. A projectId
 * of 0 stands for having no last project.
 */
const OpenSheet = ({ projectId, unsentWork }: { projectId: number; unsentWork?: UnsentWork }) => (
  <SignedInFrame state={createState(projectId)}>
    <section style={{ display: 'flex', flex: 1, flexDirection: 'column', background: colors.gray }}>
      <h3 className={heading}>Add a task</h3>
      <TaskModalContent
        loggedTime={createEntry()}
        unsentWork={unsentWork}
        createLoggedTime={asyncNoop}
        hide={noop}
      />
    </section>
  </SignedInFrame>
);

const Opener = () => {
  // Null means closed. Pressing the button puts a new entry here, and hiding the modal sets it
  // back to null, so nothing typed is kept in this state.
  const [entry, setEntry] = useState<PendingEntry | null>(null);
  return (
    <>
      <button type="button" style={{ margin: 'auto' }} onClick={() => setEntry(createEntry())}>
        Open
      </button>
      <TaskModal loggedTime={entry} hide={() => setEntry(null)} />
    </>
  );
};

export default {
  title: 'Add-task sheet',
  group: 'Day',
  isAlwaysLight: true,
  overflowsBecause: 'the arrow’s drawing has room around it, which its box leaves out',
  states: {
    'with the last project, and without one': (
      <>
        <OpenSheet projectId={1} />
        <OpenSheet projectId={0} />
      </>
    ),
    'after a start that failed, and in use': (
      <>
        <OpenSheet projectId={0} unsentWork={UNSENT} />
        <SignedInFrame state={createState(1)}>
          <Opener />
        </SignedInFrame>
      </>
    ),
  },
} satisfies Entry;

import type { CellItem } from '@/common/dunavo/types/cell';
import type { ScheduleChange } from '@/common/dunavo/types/change';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import type { DateText } from '@/libs/types/dateText';
import type { EnrichedPerson } from '@/libs/types/person';
import type { EnrichedProject } from '@/libs/types/project';

/** What a form for a new task or time off begins with. */
export type NewItemOptions = {
  start_date?: DateText;
  end_date?: DateText;
  project?: EnrichedProject;
  /** The extra work day that goes with the task. */
  offWork?: DateText;
  tentativeChanges?: ScheduleChange[];
};

export type NewLoggedTime = {
  entity: { date: DateText; project_id?: number | string; people_id?: number | null };
};

/** A copy of the record, with what its form has to know besides. */
export type EditedItem = Omit<ScheduleEntity, 'people_id' | 'people_ids'> & {
  people_id?: number | null;
  people_ids?: (number | null | undefined)[];
  isTimeoff: boolean;
  isStatus: boolean;
  forceReadOnly: boolean;
  offWork: boolean;
  /** The person in whose row the item was clicked. */
  clickedOnPersonId?: string;
  project?: EnrichedProject;
};

export type MilestoneSettings = {
  allowProjectSelection?: boolean;
  allowPhaseSelection?: boolean;
  readOnly?: boolean;
  event?: MouseEvent;
};

type Person = EnrichedPerson | null | undefined;

/** The forms and dialogs that edits of the schedule ask for. */
export type ScheduleRequests = {
  showLogTimeModal: (item: CellItem | NewLoggedTime) => void;
  showEditTaskModal: (item: EditedItem) => void;
  showAddTaskModal: (person: Person, options?: NewItemOptions) => void;
  showAddTimeoffModal: (person: Person, options?: NewItemOptions) => void;
  showEditMilestoneModal: (milestone: ScheduleEntity, settings?: MilestoneSettings) => void;
  showEditPhaseModal: (
    project: EnrichedProject | undefined,
    phase?: ScheduleEntity,
    isLogTimeView?: boolean,
  ) => void;
  showSingleDaySplitModal: () => void;
  showPersonModal: (person: EnrichedPerson) => void;

  /** These four call back once the user has read why the edit is refused. */
  showOverScheduledModal: (isTimeoff: boolean, callback: () => void) => void;
  showFullDayTimeoffOverlapModal: (callback: () => void) => void;
  showDurationLimitModal: (
    isTimeoff: boolean,
    isRepeat: boolean,
    limitInDays: number,
    callback: () => void,
  ) => void;
  showRepeatOverlapModal: (callback: () => void) => void;

  /** Keeps where the user has put a row. Rejects when that can't be saved. */
  updatePersonCustomPosition: (rowKey: string, index: number) => Promise<void>;

  showLoader: (message?: string, id?: string) => unknown;
  hideLoader: (id?: string) => void;
  /** Of an edit that was taken back because no answer came. */
  tellOfLoss?: () => void;
};

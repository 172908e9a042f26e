import { createPersonRow } from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import { PersonType } from '@/libs/constants/people';

/** The row of a user without a person who sees nobody else's either. */
export const nobodysRow = createPersonRow(
  {
    people_id: 0,
    name: '',
    job_title: null,
    people_type_id: PersonType.EMPLOYEE,
    employee_type: 1,
    active: 1,
    start_date: null,
    end_date: null,
    tags: [],
    project_ids: [],
    active_project_ids: [],
    oneOffDays: [],
    department: null,
    department_id: 0,
    role: null,
    canEdit: false,
  },
  true,
);

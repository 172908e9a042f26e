const PEOPLE_PAGES = ['schedule-people', 'log-time', 'log-my-time'];

/** Whether the page shows the schedule by people. */
export const isPeopleScheduleType = (page: string): boolean => PEOPLE_PAGES.includes(page);

import { autoLogTime } from './autoLogTime';
import { budgetUsage } from './budgetUsage';
import { bulkUpdate } from './bulkUpdate';
import { clients } from './clients';
import { companyAccount } from './companyAccount';
import { companySettings } from './companySettings';
import { crudCreator } from './crudCreator';
import { currencies } from './currencies';
import { departments } from './departments';
import { directory } from './directory';
import { exampleData } from './exampleData';
import { loggedTimeLock } from './loggedTimeLock';
import { phases } from './phases';
import { projects } from './projects';
import { projectTemplates } from './projectTemplates';
import { regionalHolidays } from './regionalHolidays';
import { roles } from './roles';
import { services } from './services';
import { signInOperations } from './signIn';
import { tags } from './tags';
import { repeatingTasks, tasks } from './tasks';
import { timeoffTypes } from './timeoffTypes';
import { timers } from './timers/timers';
import { userPreferences } from './userPreferences';
import { views } from './views';

/** The service's operations. Of two with one name the later one counts. */
export const api3 = {
  ...autoLogTime,
  ...clients,
  ...currencies,
  ...departments,
  ...exampleData,
  ...phases,
  ...projects,
  ...projectTemplates,
  ...timers,
  ...views,
  ...roles,
  ...tasks,
  ...timeoffTypes,
  bulkUpdate,

  ...crudCreator('tag'),
  ...crudCreator('person', 'people', ['getAll', 'update', 'delete']),
  ...crudCreator('timeoff'),
  ...crudCreator('holiday'),
  ...crudCreator('timeoffType'),
  ...crudCreator('milestone'),

  ...directory,
  ...companyAccount,
  ...tags,
  ...repeatingTasks,
  ...companySettings,
  ...regionalHolidays,
  ...services,
  ...userPreferences,
  ...budgetUsage,
  ...loggedTimeLock,
  ...signInOperations,
};

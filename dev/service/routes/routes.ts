import type { SignedInRoute } from '../session';
import { accountRoutes } from './accounts';
import { activityRoutes } from './activities';
import { avatarRoutes } from './avatars';
import { budgetRoutes } from './budgets';
import { companySettingsRoutes } from './companySettings';
import { cyclesRoutes } from './cycles';
import { directoryRoutes } from './directory';
import { holidayRoutes } from './holidays';
import { loggedTimeLockRoutes } from './loggedTimeLock';
import { loggedTimeRoutes } from './loggedTimes';
import { milestoneRoutes } from './milestones';
import { notificationRoutes } from './notifications';
import { oneOffRoutes } from './oneOffs';
import { peopleRoutes } from './people';
import { phaseRoutes } from './phases';
import { projectRoutes } from './projects';
import { scheduleChangeRoutes } from './scheduleChanges';
import { searchRoutes } from './search';
import { shiftRoutes } from './shifts';
import { statusRoutes } from './statuses';
import { taskNameRoutes } from './taskNames';
import { taskRoutes } from './tasks';
import { timeoffRoutes } from './timeoffs';
import { timerRoutes } from './timers';

/** Every call that needs an access token. */
export const SIGNED_IN_ROUTES: readonly SignedInRoute[] = [
  ...timerRoutes,
  ...loggedTimeRoutes,
  ...taskRoutes,
  ...scheduleChangeRoutes,
  ...taskNameRoutes,
  ...timeoffRoutes,
  ...holidayRoutes,
  ...statusRoutes,
  ...oneOffRoutes,
  ...projectRoutes,
  ...phaseRoutes,
  ...milestoneRoutes,
  ...shiftRoutes,
  ...budgetRoutes,
  ...peopleRoutes,
  ...accountRoutes,
  ...avatarRoutes,
  ...directoryRoutes,
  ...cyclesRoutes,
  ...loggedTimeLockRoutes,
  ...companySettingsRoutes,
  ...activityRoutes,
  ...notificationRoutes,
  ...searchRoutes,
];

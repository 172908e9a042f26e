import { formatToTavroDate } from '@/libs/dates/dateText';
import { noop } from '@/libs/utils/noop';
import { fillTeamWeeks } from '../../service/company/fillTeamWeeks';
import { makeCompany } from '../../service/company/makeCompany';
import type { Entry } from '../Entry';
import { openTeam } from '../schedule/openTeam';
import { switchCyclesOn } from '../schedule/switchCyclesOn';
import { TeamSchedule } from '../schedule/TeamSchedule';

await switchCyclesOn();

const open = async () => {
  globalThis.api ??= { send: noop, receive: noop };
  const today = formatToTavroDate(new Date());
  const company = makeCompany(today);
  fillTeamWeeks(company, today);
  const team = await openTeam(company, 'Olivia');
  // For the checks.
  Object.assign(globalThis, { team });
  return team;
};

export default {
  title: 'Team schedule',
  group: 'Schedule',
  isAlwaysLight: true,
  overflowsBecause: 'the grid is scrolled',
  states: { 'a team': <TeamSchedule open={open} /> },
} satisfies Entry;

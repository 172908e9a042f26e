/*
 * Shows the team schedule for a made-up company. `open` builds the company at the first opening,
 * opens it as the person named in the address, and leaves the result on `globalThis`, where later
 * openings find the company again.
 */
import { formatToTavroDate } from '@/libs/dates/dateText';
import type { DateText } from '@/libs/types/dateText';
import { noop } from '@/libs/utils/noop';
import { fillTeamWeeks } from '../../service/company/fillTeamWeeks';
import { makeCompany } from '../../service/company/makeCompany';
import type { Entry } from '../Entry';
import { openTeam } from '../schedule/openTeam';
import { switchCyclesOn } from '../schedule/switchCyclesOn';
import { TeamSchedule } from '../schedule/TeamSchedule';

// Awaited at the top level, so importers get the entry after this is done.
await switchCyclesOn();

/** `?only=teamSchedule&as=Ines&path=/log-time` shows her own time. */
const address = new URLSearchParams(location.search);

const makeTeam = (today: DateText) => {
  const company = makeCompany(today);
  fillTeamWeeks(company, today);
  return company;
};

/** Who comes back finds the company as it was left. */
const open = async () => {
  // An `api` that is already there stays; otherwise sending and receiving do nothing.
  globalThis.api ??= { send: noop, receive: noop };
  const today = formatToTavroDate(new Date());
  const company = globalThis.team?.service.company ?? makeTeam(today);
  const team = await openTeam(company, address.get('as') ?? 'Olivia');
  // For the checks.
  Object.assign(globalThis, { team });
  return team;
};

export default {
  title: 'Team schedule',
  group: 'Schedule',
  isAlwaysLight: true,
  overflowsBecause: 'the grid is scrolled',
  states: { 'a team': <TeamSchedule open={open} pathname={address.get('path') ?? undefined} /> },
} satisfies Entry;

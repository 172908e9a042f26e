/*
 * Fills a new company on three weekdays, a Saturday and a Sunday, and checks what person 4 has at
 * 15:00 on that day.
 */
import { expect, test } from 'vitest';
import { parseTavroDate } from '@/libs/dates/dateText';
import { fillSamsWeeks } from './fillSamsWeeks';
import { makeCompany } from './makeCompany';

test.each(['2024-03-11', '2024-03-13', '2024-03-15', '2024-03-16', '2024-03-17'])(
  'on %s there is work planned, logged and timed',
  (today) => {
    const company = makeCompany(today);
    const now = new Date(`${today}T15:00`);
    fillSamsWeeks(company, now);
    const { people, tasks, loggedTimes, timers } = company;

    const { work_days_hours: hours } = people.find(({ people_id }) => people_id === 4) ?? {};
    // The index counts from Sunday, so the weekend dates need 8 hours where the usual week has 0.
    expect(hours?.[parseTavroDate(today).getDay()]).toBe(8);
    const planned = tasks
      .filter(({ people_ids }) => people_ids?.includes(4))
      .filter(({ start_date, end_date }) => start_date <= today && end_date >= today);
    expect(planned.map(({ name }) => name)).toEqual(
      expect.arrayContaining(['Page templates', 'Checkout', 'Design review']),
    );

    const logged = loggedTimes.filter(({ people_id, date }) => people_id === 4 && date === today);
    // The stand-up gives 0.25; the timers ran 12:45 to 13:30 and 13:45 to 14:15, and 45 + 30
    // minutes make 1.25.
    expect(logged.map((entry) => entry.hours)).toEqual([0.25, 1.25]);
    // A running timer has a null end, which counts as 0 here and passes.
    for (const { end_timestamp } of timers) expect(end_timestamp ?? 0).toBeLessThan(now.getTime());
    const ids = loggedTimes.map(({ logged_time_id }) => logged_time_id);
    expect(new Set(ids).size).toBe(ids.length);
  },
);

/** One row of a project's or phase's team. */
export type TeamMember = {
  people_id: number;
  hourly_rate?: string | number | null;
};

/** What changes in a team: `set` is the whole team, `del` holds people ids. */
export type TeamChange = {
  set?: TeamMember[];
  add?: TeamMember[];
  del?: number[];
};

/** The team's rates as amount texts, by person. */
export type PeopleRates = Record<number, string | null>;

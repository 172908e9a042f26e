/**
 * Tells two kinds of rate apart by numbers, neither falsy.
 */
export enum RateType {
  PerPerson = 1,
  PerProject = 2,
}

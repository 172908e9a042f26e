/** How a record repeats. The values don't rise with the interval. */
export enum RepeatState {
  None = 0,
  Weekly = 1,
  Monthly = 2,
  EveryTwoWeeks = 3,
  EveryThreeWeeks = 4,
  EverySixWeeks = 5,
  EveryTwoMonths = 6,
  EveryThreeMonths = 7,
  EverySixMonths = 8,
  Yearly = 9,
}

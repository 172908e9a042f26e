export enum TimeFormatPreference {
  /** The company's setting decides. */
  Unset = 0,
  TwelveHourFormat = 1,
  TwentyFourHourFormat = 2,
}

export type TimerMeta = {
  /** The `logged_time_id` of the timer's entry. */
  id: string;
  account_id: number;
};

export type Timer = {
  _id: string;
  active: boolean;
  /** Epoch milliseconds. */
  start_timestamp: number;
  /** Epoch milliseconds; absent or null while the timer runs. */
  end_timestamp?: number | null;
  external_meta?: TimerMeta;
  deleted?: boolean;
  /** Whether the timer was stopped because it ran past midnight. */
  long_running?: boolean;
};

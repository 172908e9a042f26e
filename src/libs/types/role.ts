export type Role = {
  id: number;
  name: string;
  default_hourly_rate: string | number | null;
  /** An account id. */
  modified_by?: number;
};

export type StatusType = {
  status_type_id: number;
  status_type_name: string;
  /** Hexadecimal, with or without "#". */
  color?: string | null;
};

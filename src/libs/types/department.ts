export type RawDepartment = {
  department_id: number;
  name: string;
  /** Null or 0 for none. */
  parent_id?: number | null;
};

export type Department = Omit<RawDepartment, 'department_id'> & {
  /** The same as `department_id`, which a department of a bulk change lacks. */
  id: number;
  department_id?: number;
};

type Id = string | number;

export type ActivityActor = {
  account_id: Id;
  name?: string | null;
  avatar?: string | null;
};

/** An entity's fields under the service's own names. */
export type ActivityData = Record<string, unknown>;

/** One change of one entity, or of several by one operation, as the service's change log has it. */
export type ActivityRecord = {
  _id: string;
  item_type: string;
  item_id?: Id;
  /** Of a bulk operation. */
  item_ids?: Id[];
  activity_type: string;
  activity_mode?: string | null;
  /** The changed fields with their old values; of a deletion, the whole entity. */
  before_data?: ActivityData | null;
  /** The whole entity; of an import, the list of what came in. */
  after_data?: ActivityData | unknown[] | null;
  actioned_by: ActivityActor | Id;
  actioned_name?: string;
  actioned_timestamp: number;
  /** Common to all records of one operation. */
  batch_id?: Id | null;
  batch_size?: number;
  people_id?: Id | Id[] | null;
  people_ids?: Id[] | null;
  project_id?: Id | null;
  phase_id?: Id | null;
  client_id?: Id | null;
  client_name?: string;
  project_name?: string;
  department_id?: Id | Id[] | null;
  /** Names by id, by kind, as they were when the record was written. */
  dictionary?: Record<string, Record<string, string>>;
  import_count?: number;
  import_source?: string;
  import_resource_types?: string[];
};

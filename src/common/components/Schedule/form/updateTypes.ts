/** Which occurrences of a repeating record a change is meant for. */
export enum RepeatUpdateType {
  Cancel = 0,
  This = 1,
  ThisAndFuture = 2,
}

export enum MultiAssignDeleteType {
  Cancel = 0,
  All = 1,
  /** For one person. */
  This = 2,
}

export enum FullDayTimeoffUpdateType {
  Cancel = 0,
  Ok = 1,
}

export enum LinkedTaskUpdateType {
  Cancel = 0,
  Ok = 1,
}

export enum TimeoffOverlapsEntityType {
  Cancel = 0,
  Ok = 1,
}

export enum UpdateEntityType {
  Task = 'task',
  Timeoff = 'timeoff',
  Status = 'status',
}

export enum UpdateType {
  Create = 'Create',
  Update = 'Update',
  Remove = 'Remove',
}

/** The service has stored a record, new or changed. */
export type RecordSavedAction<Type extends string, Payload> = {
  type: Type;
  payload: Payload;
  id?: number;
  isLiveUpdate?: boolean;
};

/** Names the record by its id, in its payload, or both. */
export type RecordDeletedAction<Type extends string, Payload, Id = number> = {
  type: Type;
  id?: Id;
  payload?: Partial<Payload>;
  isLiveUpdate?: boolean;
};

export type Client = {
  client_id: number;
  client_name: string;
};

/** A client as the service sends it. */
export type RawClient = {
  client_id: number;
  name: string;
};

const GATEWAY_STATUSES = [502, 503, 504];

/** Whether a gateway answered in place of the service, which may yet have done what it was asked. */
export const isGatewayStatus = (status: unknown): boolean =>
  GATEWAY_STATUSES.includes(Number(status));

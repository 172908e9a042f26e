const encodePart = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

/** An access token for a company; the label tells two of them apart. */
export const tokenFor = (companyId: number, label = ''): string =>
  `${encodePart({ alg: 'none' })}.${encodePart({ company: { id: companyId }, label })}.signature`;

export const secondsFromNow = (seconds: number): number => Math.floor(Date.now() / 1000) + seconds;

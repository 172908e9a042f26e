import { jwtDecode } from 'jwt-decode';

/** Undefined also for a text that is no token. */
export const getCompanyIdOfToken = (accessToken: string | null): number | undefined => {
  try {
    return jwtDecode<{ company?: { id: number } }>(accessToken ?? '').company?.id;
  } catch {
    return undefined;
  }
};

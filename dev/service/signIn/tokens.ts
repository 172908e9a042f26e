import { createHmac, randomUUID, timingSafeEqual } from 'node:crypto';

// Made-up people only: a fixed key lets a stored sign-in outlive a restart of this service.
const KEY = 'dev/service';

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');
const sign = (text: string) => createHmac('sha256', KEY).update(text).digest('base64url');

const seal = (payload: object) => {
  const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(payload)}`;
  return `${text}.${sign(text)}`;
};

const open = (token: string): Record<string, unknown> | undefined => {
  const [header, payload, signature] = token.split('.');
  if (!header || !payload || !signature) return undefined;
  const expected = Buffer.from(sign(`${header}.${payload}`));
  const given = Buffer.from(signature);
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
  return JSON.parse(Buffer.from(payload, 'base64url').toString());
};

export type Claims = {
  company: { id: number };
  account: { id: number; login_method: number };
};

/** Somebody with accounts in one or more companies, and how they signed in. */
export type User = { email: string; login_method: number };

const now = () => Date.now() / 1000;

export const createTokens = (lifetimeInSeconds: number) => {
  let lifetime = lifetimeInSeconds;
  // A token of an earlier generation is refused although its own time has not run out.
  let accessGeneration = 0;
  let refreshGeneration = 0;

  return {
    setLifetime: (seconds: number) => {
      lifetime = seconds;
    },
    expireAccess: () => {
      accessGeneration += 1;
    },
    expireRefresh: () => {
      refreshGeneration += 1;
    },

    issueAccess: (claims: Claims) => {
      const exp = Math.floor(now() + lifetime);
      const payload = { ...claims, use: 'access', generation: accessGeneration, jti: randomUUID() };
      return { access_token: seal({ ...payload, exp }), exp };
    },
    /** The claims of a token that is good for a call now. */
    readAccess: (token: string): Claims | undefined => {
      const payload = open(token);
      const isGood =
        payload?.use === 'access' &&
        payload.generation === accessGeneration &&
        Number(payload.exp) > now();
      return isGood ? (payload as Record<string, unknown> & Claims) : undefined;
    },

    issueRefresh: (user: User) => seal({ ...user, use: 'refresh', generation: refreshGeneration }),
    readRefresh: (token: string): User | undefined => {
      const payload = open(token);
      const isGood = payload?.use === 'refresh' && payload.generation === refreshGeneration;
      if (!isGood) return undefined;
      return { email: String(payload.email), login_method: Number(payload.login_method) };
    },
  };
};

export type Tokens = ReturnType<typeof createTokens>;

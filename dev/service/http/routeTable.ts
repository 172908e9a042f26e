/** A path may hold parameters: "/tasks/:id". */
export type Route<C, A = unknown> = {
  method: string;
  path: string;
  answer: (call: C) => A | Promise<A>;
};

type Match<R> = { route: R; params: Record<string, string> };

/**
 * Against "/tasks/:id" the path "/tasks/7" gives { id: '7' }, while "/tasks/" gives undefined,
 * since an empty part never fills a parameter. Decoding comes after the split, so an encoded slash
 * stays inside its value.
 */
const matchPath = (pattern: string[], path: string[]) => {
  if (pattern.length !== path.length) return undefined;
  const params: Record<string, string> = {};
  for (const [index, part] of pattern.entries()) {
    const given = path[index] ?? '';
    if (part.startsWith(':') && given !== '') params[part.slice(1)] = decodeURIComponent(given);
    else if (part !== given) return undefined;
  }
  return params;
};

/** The first route that fits wins, so "/people/all" stands before "/people/:id". */
export const findRoute = <R extends Route<never>>(
  routes: readonly R[],
  method: string,
  path: string,
): Match<R> | undefined => {
  const parts = path.split('/');
  for (const route of routes) {
    if (route.method !== method) continue;
    const params = matchPath(route.path.split('/'), parts);
    // A route without parameters gives an empty object, which is truthy and so still counts as a
    // match.
    if (params) return { route, params };
  }
  return undefined;
};

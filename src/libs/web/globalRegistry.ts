declare global {
  interface Window {
    /** What the page lays open to developers, by name. */
    __tavro?: Record<string, unknown>;
  }
}

export const exposeGlobal = (name: string, value: unknown) => {
  window.__tavro ??= {};
  window.__tavro[name] = value;
};

export const readGlobal = (name: string): unknown => window.__tavro?.[name];

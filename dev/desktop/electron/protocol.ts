type Handler = (request: Request) => Response | Promise<Response>;

/** The program's own answers, by scheme, in place of the runtime's. */
export const schemeHandlers = new Map<string, Handler>();

export const protocol = {
  handle(scheme: string, handler: Handler) {
    schemeHandlers.set(scheme, handler);
  },
};

export class OvertakenError extends Error {
  constructor() {
    super('A sign-out or another sign-in came in between');
  }
}

/** Throws once a later operation or a sign-out has overtaken this one. */
export type AssertInForce = () => void;

/** Of two operations that run at once, only the one that started last may change anything. */
export const createTurns = () => {
  let latest = 0;
  let underWay = 0;

  const overtake = () => {
    latest += 1;
    return latest;
  };

  return {
    overtake,
    isBusy: () => underWay > 0,
    run: async <Result>(
      operation: (assertInForce: AssertInForce) => Promise<Result>,
    ): Promise<Result> => {
      const turn = overtake();
      const assertInForce = () => {
        if (turn !== latest) throw new OvertakenError();
      };
      underWay += 1;
      try {
        return await operation(assertInForce);
      } catch (error) {
        // Nobody waits any more for what has become of it.
        assertInForce();
        throw error;
      } finally {
        underWay -= 1;
      }
    },
  };
};

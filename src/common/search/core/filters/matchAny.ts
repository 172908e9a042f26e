export type Test<Entity> = (entity: Entity) => boolean;

/** Prepares a test; nothing when no record can pass it. */
export type TestMaker<Entity> = () => Test<Entity> | undefined;

/** Passes what passes any of the tests; each is prepared when a record first gets that far. */
export const matchAny = <Entity>(makers: readonly TestMaker<Entity>[]): Test<Entity> => {
  const tests: Test<Entity>[] = [];
  const waiting = [...makers];
  return (entity) => {
    for (const test of tests) if (test(entity)) return true;
    while (waiting.length > 0) {
      const test = waiting.shift()?.();
      if (!test) continue;
      tests.push(test);
      if (test(entity)) return true;
    }
    return false;
  };
};

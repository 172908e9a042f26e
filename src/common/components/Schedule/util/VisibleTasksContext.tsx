import { createContext, type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import type { CellItem } from '@/common/dunavo/types/cell';
import type { EntityId } from '@/common/dunavo/types/entities';
import { useDebouncedCallback } from '@/common/lib/useDebouncedCallback';
import { useProvidedContext } from '@/libs/hooks/useProvidedContext';
import { useSafeContext } from '@/libs/hooks/useSafeContext';

const PUBLISH_DELAY_MS = 300;

/** By task id. */
type VisibleTasks = Readonly<Record<EntityId, true>>;
/** Gives what takes the task out again. */
type RegisterTask = (taskId: EntityId) => () => void;

const VisibleTasksContext = createContext<VisibleTasks | null>(null);
const RegisterTaskContext = createContext<RegisterTask | null>(null);

/** Knows the tasks that are drawn, and tells once a burst of changes has ended. */
export const VisibleTasksContextProvider = ({ children }: { children?: ReactNode }) => {
  const registry = useRef<Record<EntityId, true>>({});
  const [visibleTasks, setVisibleTasks] = useState<VisibleTasks>({});
  const isMounted = useRef(true);
  const publish = useDebouncedCallback(() => {
    if (isMounted.current) setVisibleTasks({ ...registry.current });
  }, PUBLISH_DELAY_MS);

  // The tasks that leave with the grid ask for a last publication, when nobody is left to read it.
  useEffect(
    () => () => {
      isMounted.current = false;
    },
    [],
  );

  const register = useCallback(
    (taskId: EntityId) => {
      registry.current[taskId] = true;
      publish();
      return () => {
        delete registry.current[taskId];
        publish();
      };
    },
    [publish],
  );

  return (
    <VisibleTasksContext value={visibleTasks}>
      <RegisterTaskContext value={register}>{children}</RegisterTaskContext>
    </VisibleTasksContext>
  );
};

export const useVisibleTasks = () => useProvidedContext(VisibleTasksContext);

/** Counts the item's task as visible while the item is drawn. */
export const useRegisterVisibleTask = (
  item: Pick<CellItem, 'type' | 'entityId'>,
  noAccess: boolean,
): void => {
  const register = useSafeContext(RegisterTaskContext, 'VisibleTasksContext');
  useEffect(() => {
    const { type, entityId } = item;
    if (type !== 'task' || noAccess || entityId === undefined) return;
    return register(entityId);
  }, [item, noAccess, register]);
};

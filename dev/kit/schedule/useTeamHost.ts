import { useMemo, useState } from 'react';
import { DISABLED_ANIMATION } from '@/common/components/Schedule/styles/layout';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { asyncNoop } from '@/libs/utils/noop';
import {
  type ScheduleHost,
  useScheduleHost,
} from '@/page/components/TimerSchedule/useScheduleHost';

/** Rows don't glide while the user scrolls sideways, and the grid isn't drawn anew for it. */
const useAnimationSwitch = () => {
  const { scrollWrapperRef } = useScheduleContext();
  return useMemo(() => {
    const disable = (isDisabled: boolean) =>
      scrollWrapperRef.current?.classList.toggle(DISABLED_ANIMATION, isDisabled);
    return { enable: () => void disable(false), disable: () => void disable(true) };
  }, [scrollWrapperRef]);
};

/** The host of a whole grid, where the people of a project can be shown under it. */
export const useTeamHost = (): ScheduleHost => {
  const [expandedProjectIds, setExpandedProjectIds] = useState<Record<number, boolean>>({});
  const animations = useAnimationSwitch();
  const host = useScheduleHost({ reload: asyncNoop, animations, expandedProjectIds });

  const actions = useMemo(
    () => ({
      ...host.actions,
      toggleCollapsedProject: (projectId: unknown) => {
        const id = Number(projectId);
        setExpandedProjectIds((known) => ({ ...known, [id]: !known[id] }));
      },
    }),
    [host.actions],
  );
  return { ...host, actions };
};

import type { ReactNode } from 'react';
import { DragItem } from '@/common/components/Schedule/Cell/MainCell/Item/DragItem';
import { GlobalStyleOverrides } from '@/common/components/Schedule/styles/GlobalStyleOverrides';
import ContextMenu from '@/common/components/Schedule/util/ContextMenu';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import type { ScheduleHost } from './useScheduleHost';

/** A view of the schedule, with the picture of what is dragged and the menu of the edit modes. */
export const ScheduleLayers = ({ host, children }: { host: ScheduleHost; children: ReactNode }) => {
  const { logTimeView } = useScheduleContext();
  return (
    <>
      <GlobalStyleOverrides />
      {host.dragItem && <DragItem actions={host.actions} dragItem={host.dragItem} />}
      {children}
      <ContextMenu
        position={host.menuPosition}
        cornerWidth={host.cornerWidth}
        cornerHeight={host.cornerHeight}
        logTimeView={logTimeView}
        actionMode={host.actionMode}
        setActionMode={host.setActionMode}
        setPosition={host.setContextMenuPosition}
        hide={() => host.setContextMenuPosition(null)}
      />
    </>
  );
};

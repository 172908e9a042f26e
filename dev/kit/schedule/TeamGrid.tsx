import type { RefObject } from 'react';
import { gridCells } from '@/common/components/Schedule/Cell/gridCells';
import { linkArrowTarget } from '@/common/components/Schedule/Cell/MainCell/Item/linkArrow.css';
import {
  Content,
  ContentWrapper,
  GridContainer,
  ScrollWrapper,
  StickyTop,
  TooltipBoundary,
} from '@/common/components/Schedule/styles/frame';
import { HEADER_HEIGHT, SIDE_COLUMN_WIDTH } from '@/common/components/Schedule/styles/layout';
import { SideCellShadowLayer } from '@/common/components/Schedule/styles/rows';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import type { ScheduleHost } from '@/page/components/TimerSchedule/useScheduleHost';
import { useScheduleWindow } from '@/page/components/TimerSchedule/useScheduleWindow';
import { corner, HEADER_GROUND, HEIGHT, weeks } from './teamSchedule.css';

type Place = RefObject<HTMLDivElement | null>;

/** The grid itself, with the surface on which the links between tasks are drawn. */
export const TeamGrid = ({ host }: { host: ScheduleHost }) => {
  const { boundaryRef, scrollWrapperRef, cornerRef, dayWidth, numDays } = useScheduleContext();
  const { elements, totalHeight, totalWidth, linkedArrowTargetRef } = useScheduleWindow(
    host,
    gridCells,
  );

  return (
    <>
      <TooltipBoundary
        ref={boundaryRef as Place}
        headerHeight={HEADER_HEIGHT}
        style={{ pointerEvents: 'none' }}
      />
      <ScrollWrapper
        ref={scrollWrapperRef as Place}
        headerHeight={0}
        dayWidth={dayWidth}
        data-testid="schedule"
        style={{ isolation: 'isolate' }}
        onContextMenu={host.actions.onContextMenu}
      >
        <Content style={{ width: totalWidth + SIDE_COLUMN_WIDTH }}>
          <StickyTop style={{ background: HEADER_GROUND }}>
            <div className={weeks} style={{ width: totalWidth }}>
              {elements.top}
            </div>
            <div className={corner} ref={cornerRef as Place} />
          </StickyTop>
          <GridContainer
            dayWidth={dayWidth}
            numDays={numDays}
            style={{ width: totalWidth, height: totalHeight }}
          />
          <ContentWrapper height={totalHeight} scrollbarSize={0}>
            {elements.main}
            <svg
              ref={linkedArrowTargetRef}
              className={linkArrowTarget}
              width={totalWidth}
              height={Math.max(0, totalHeight)}
              aria-hidden="true"
            >
              <clipPath id="linkedTaskLineClip">
                <rect width={host.containerWidth} height={HEIGHT} />
              </clipPath>
            </svg>
          </ContentWrapper>
        </Content>
      </ScrollWrapper>
      <SideCellShadowLayer />
    </>
  );
};

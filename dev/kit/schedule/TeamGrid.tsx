import type { RefObject } from 'react';
import { gridCells } from '@/common/components/Schedule/Cell/gridCells';
import { linkArrowTarget } from '@/common/components/Schedule/Cell/MainCell/Item/linkArrow.css';
import { useSideColumnWidth } from '@/common/components/Schedule/hooks/useSideColumnWidth';
import {
  Content,
  ContentWrapper,
  GridContainer,
  ScrollWrapper,
  StickyTop,
  TooltipBoundary,
} from '@/common/components/Schedule/styles/frame';
import { HEADER_HEIGHT } from '@/common/components/Schedule/styles/layout';
import { SideCellShadowLayer } from '@/common/components/Schedule/styles/rows';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import type { ScheduleHost } from '@/page/components/TimerSchedule/useScheduleHost';
import { useScheduleWindow } from '@/page/components/TimerSchedule/useScheduleWindow';
import { corner, HEADER_GROUND, HEIGHT, scroller, weeks } from './teamSchedule.css';

type Place = RefObject<HTMLDivElement | null>;

/** The grid itself, with the surface on which the links between tasks are drawn. */
export const TeamGrid = ({ host }: { host: ScheduleHost }) => {
  const { boundaryRef, scrollWrapperRef, cornerRef, dayWidth, numDays, singleUserView } =
    useScheduleContext();
  const sideColumnWidth = useSideColumnWidth(singleUserView);
  const { elements, totalHeight, totalWidth, linkedArrowTargetRef } = useScheduleWindow(
    host,
    gridCells,
  );

  return (
    <>
      <TooltipBoundary
        ref={boundaryRef as Place}
        headerHeight={HEADER_HEIGHT}
        // The schedule is smaller than the window here.
        style={{ right: 0, width: 'auto', height: '100%', pointerEvents: 'none' }}
      />
      <ScrollWrapper
        ref={scrollWrapperRef as Place}
        className={scroller}
        headerHeight={0}
        dayWidth={dayWidth}
        data-testid="schedule"
        style={{ isolation: 'isolate' }}
        onContextMenu={host.actions.onContextMenu}
      >
        <Content style={{ width: totalWidth + sideColumnWidth }}>
          <StickyTop style={{ background: HEADER_GROUND }}>
            <div className={weeks} style={{ width: totalWidth }}>
              {elements.top}
            </div>
            <div className={corner} ref={cornerRef as Place} />
          </StickyTop>
          <GridContainer
            dayWidth={dayWidth}
            numDays={numDays}
            // Whoever has no row of their own still sees the days.
            style={{ width: totalWidth, height: totalHeight > 0 ? totalHeight : HEIGHT }}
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
      {sideColumnWidth > 0 && <SideCellShadowLayer />}
    </>
  );
};

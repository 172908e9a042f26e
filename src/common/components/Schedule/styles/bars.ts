import styled, { css } from 'styled-components';
import { Styles as WeekRangePicker } from '../../WeekRangePicker/Styles';
import { inNarrowWindow, ownProps } from './layout';

const SIDE_PANEL_WIDTH = 400;

const besideSidePanel = css`
  width: calc(100% - ${SIDE_PANEL_WIDTH}px);

  @media (max-width: 1365px) {
    ${WeekRangePicker.TodayButton}, ${WeekRangePicker.ArrowsContainer} {
      display: none;
    }
  }
  @media (max-width: 1200px) {
    ${WeekRangePicker.RangeLabelContainer} {
      display: none;
    }
  }
  @media (max-width: 1150px) {
    width: 100%;
  }
`;

/** The bar above the schedule of a single person. */
export const SingleUserViewRow = styled.div.withConfig(ownProps('isSidebarOpen'))<{
  isSidebarOpen?: boolean;
}>`
  display: flex;
  align-items: center;
  box-sizing: border-box;
  width: 100%;
  height: 80px;
  padding: 0 20px;
  border-bottom: 1px solid ${({ theme }) => theme.stroke1};
  background: ${({ theme }) => theme.white};
  transition: width 0.25s ease;

  ${({ isSidebarOpen }) => isSidebarOpen && besideSidePanel}
`;

/** The time range's figures, at the right end of their bar. */
export const TimeRangeInsightsContainer = styled.div.withConfig(ownProps('singleUserView'))<{
  singleUserView?: boolean;
}>`
  display: flex;
  ${({ singleUserView }) => !singleUserView && 'margin-left: auto;'}

  ${inNarrowWindow} {
    transform: translate(50px, -20px);
  }
`;

import styled from 'styled-components';
import { Checkbox } from '../Checkbox';
import { DropdownSelect } from '../DropdownSelect';
import { ZEP } from '../Kestova/Colors';
import { respondTo } from '../Theme/media';
import { TableBody } from './frameStyles';
import { Row } from './rowStyles';
import { cell, highEmphasis, keepOffPage, narrowFlex, sticky } from './sharedRules';

const { High, Medium } = ZEP.Lt.Emphasis;
const { CheckboxLabel } = Checkbox._styles;
const { StyledDropdownLabel, StyledDropdownOptions, StyledDropdownSelect } = DropdownSelect._styles;

export const TableHeader = styled(TableBody)`
  ${sticky}
  top: 0;
  flex: none;
  height: auto;
  min-height: 0;
  ${respondTo('large', '<')('padding: 0 33px;')}

  ${Row} {
    background: ${({ theme }) => theme.surface1};
  }
`;

export const HeaderCell = styled.div.withConfig(keepOffPage('isSortedBy'))<{
  isSortedBy?: boolean;
}>`
  ${cell}
  overflow: visible;
  font-weight: 600;
  ${({ isSortedBy }) => isSortedBy && highEmphasis}
`;

export const TableColumns = styled(Row)`
  position: relative;
  border: 0;

  .icon-chevron-down-sm .stroke {
    stroke: ${({ theme }) => theme.charcoalGrey};
  }
  /* As its rows are. */
  &.no-select {
    padding-left: 10px;
  }
  ${narrowFlex}
`;

export const TableColumnsShadow = styled.div<{ $isVisible: boolean }>`
  position: absolute;
  top: 100%;
  left: 0;
  width: 100%;
  height: 20px;
  overflow: hidden;
  opacity: ${({ $isVisible }) => ($isVisible ? 1 : 0)};
  pointer-events: none;
  transition: opacity 0.15s ease-in-out;

  &::before {
    content: '';
    position: absolute;
    top: -10px;
    width: 100%;
    height: 10px;
    box-shadow: 0 0 10px rgba(0, 0, 0, 0.15);
  }
`;

export const HeaderCellLabelWrapper = styled.div.withConfig(keepOffPage('cursorNotAllowed'))<{
  cursorNotAllowed?: boolean;
}>`
  position: relative;
  display: flex;
  align-items: center;
  justify-content: center;
  border-radius: 4px;
  padding: 2px 0;
  color: inherit;
  font: inherit;
  letter-spacing: inherit;
  cursor: ${({ cursorNotAllowed }) => (cursorNotAllowed ? 'not-allowed' : 'inherit')};

  [data-callout-id] {
    position: absolute;
    inset: 0;
    pointer-events: none;
  }
  ${({ onClick }) => onClick && 'cursor: pointer;'}
  &:hover {
    ${({ onClick }) => onClick && highEmphasis}
  }
`;

export const TableActionsInner = styled.div`
  display: flex;
  flex-grow: 1;
  align-items: center;
  justify-content: space-between;

  &.selected-actions {
    justify-content: flex-start;
    margin-right: auto;
    margin-left: 22px;
  }
  &.unselected-actions {
    margin-left: auto;

    > :only-child {
      margin-left: auto;
    }
  }
  ${respondTo('small')(`
    flex-direction: column;
    gap: 4px;
    align-items: flex-start;
    width: 100%;

    &.unselected-actions {
      display: flex !important;

      > :only-child {
        margin-left: 0;
      }
    }
  `)}
`;

export const TableActions = styled(TableColumns)`
  justify-content: space-between;
  /* The rows stay where they are when buttons take the place of links. */
  min-height: 60px;
  padding: 16px 0 12px;

  ${CheckboxLabel} {
    color: ${Medium};
  }
  ${CheckboxLabel}.selected {
    color: ${High};
  }
  ${respondTo('small')(`
    width: 100%;
    height: auto;
    min-height: 0;
    padding: 0 0 4px !important;

    ${StyledDropdownSelect}, ${StyledDropdownLabel} {
      width: 100%;
      height: 44px;
    }
    ${StyledDropdownLabel} {
      padding: 0 20px;
    }
    ${StyledDropdownOptions} {
      left: 66px;
    }
    button.desktop {
      display: none;
    }
    .sort button {
      display: block;
    }
  `)}
  @media print {
    display: none;
  }
`;

export const TableCountLabel = styled.span`
  margin-left: 18px;
  color: ${({ theme }) => theme.emphasisHigh};
  font-weight: 500;
  font-size: 14px;
  white-space: nowrap;
`;

export const Footer = styled.div`
  position: absolute;
  top: 50px;
`;

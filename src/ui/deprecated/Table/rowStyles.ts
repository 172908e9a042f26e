import styled from 'styled-components';
import { Checkbox } from '../Checkbox';
import { ZEP } from '../Kestova/Colors';
import { Label14 } from '../Kestova/Typography';
import { respondTo } from '../Theme/media';
import { HoverLinks } from './companionStyles';
import { cell, keepOffPage, narrowFlex } from './sharedRules';

const { Emphasis, Surface } = ZEP.Lt;
const { CheckboxLabel } = Checkbox._styles;

const paint = (color: string, force = '') => `
  background: ${color}${force};

  .outline {
    outline-color: ${color}${force};
  }
`;

export const Cell = styled.div`
  ${cell}
`;

export const RowInner = styled.div`
  position: relative;
  z-index: 2;
  display: flex;
  align-items: center;
  justify-content: space-between;
  box-sizing: border-box;
  width: 100%;
  height: 100%;
  /* Its own height counts the room below the row. */
  max-height: 100%;
  border-radius: 4px;
  overflow: hidden;
  cursor: ${({ onClick }) => onClick && 'pointer'};

  .outline {
    outline-color: ${Surface.Surf1};
  }
  &.odd {
    ${paint(Surface.Surf2)}
  }
  &:hover {
    ${({ onClick }) => onClick && paint(Surface.Surf4, ' !important')}
  }
`;

export const Row = styled.div`
  display: flex;
  align-items: center;
  justify-content: space-between;
  box-sizing: border-box;
  width: 100%;
  break-inside: avoid;
  cursor: ${({ onClick }) => onClick && 'pointer'};

  &:not(:hover, :has(:focus-visible)) ${HoverLinks} {
    opacity: 0;
  }
  ${respondTo('small')(`
    ${RowInner} {
      flex-direction: column;
      align-items: flex-start;
      justify-content: flex-start;
      padding: 12px 100px 0 17px !important;
    }
    .people-section & ${RowInner} {
      padding-left: 90px !important;
    }
    ${RowInner} ${Cell} {
      flex: none;
      height: 20px;
    }
  `)}
`;

export const RowBackground = styled.div`
  position: absolute;
  top: -4px;
  z-index: 1;
  width: 100%;
  height: 100%;
`;

export const RowColorIndicator = styled.div.withConfig(keepOffPage('color'))<{ color?: string }>`
  position: relative;
  z-index: 3;
  flex: none;
  width: 4px;
  height: 100%;
  margin-right: -4px;
  border-radius: 4px;
  background: ${({ color }) => color};
`;

export const Group = styled(Row)`
  justify-content: flex-start;
  border-right: 0;
  border-left: 0;
  break-after: avoid;
  ${narrowFlex}

  > ${Cell}:only-child {
    width: 100%;
  }
  ${CheckboxLabel} {
    max-width: 100%;

    > span {
      min-width: 0;
    }
  }
`;

export const GroupByTitle = styled.span`
  ${Label14.SB600}
  display: block;
  min-width: 0;
  margin-left: 10px;
  overflow: hidden;
  text-overflow: ellipsis;
  color: ${Emphasis.High};
`;

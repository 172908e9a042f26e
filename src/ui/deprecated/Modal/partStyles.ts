import styled from 'styled-components';
import { Button } from '../Button/Button';
import { InputWrapper } from '../Input/InputWrapper';
import { TCore } from '../Kestova/Colors';
import { TextM, TextS14 } from '../Kestova/Typography';
import { Col } from '../Layout';
import { StyledTab, TabLabel } from '../Tab/styles';
import { StyledModalDialog } from './dialogStyles';

export const StyledModalHeader = styled.div<{ $color: string; $withCloseIcon: boolean }>`
  position: relative;
  display: flex;
  flex-wrap: wrap;
  align-items: ${({ $withCloseIcon }) => ($withCloseIcon ? 'center' : 'flex-end')};
  justify-content: ${({ $withCloseIcon }) => $withCloseIcon && 'space-between'};
  padding: 24px 70px 3px 32px;
  border-radius: 10px 10px 0 0;
  background-color: ${({ $color }) => $color};
  color: ${({ theme, $color }) => theme.textColorFor($color)};

  ${StyledTab} {
    font-size: 16px;
  }
  ${TabLabel} {
    font-weight: 500;
  }
  ${InputWrapper} {
    padding-left: 0;
  }
  /* Else its corners would stick out of the dialog's. */
  ${StyledModalDialog} > &:first-child {
    border-top-left-radius: inherit;
    border-top-right-radius: inherit;
  }
`;

export const StyledModalTitle = styled.h3`
  margin: 0;
  font-size: 24px;
  font-weight: 500;
  line-height: 31px;
`;

export const StyledModalBody = styled.div`
  ${TextM.R400}
  position: relative;
  padding: 20px 32px 0;

  > p {
    margin: 0 0 13px;
  }
  > p:last-child {
    margin-bottom: 0;
  }
`;

export const LoaderWrapper = styled.div`
  min-height: 300px;
`;

export const StyledModalActions = styled.div`
  display: flex;
  flex-wrap: wrap;
  align-items: center;
  row-gap: 10px;
  padding: 32px;

  ${StyledModalBody} & {
    padding-right: 0;
    padding-left: 0;
  }
  ${Button.Styled} {
    margin-right: 10px;
  }
  ${Button.Styled}:last-child {
    margin-right: 0;
  }
`;

export const TopGreySection = styled.div`
  margin: 0 -16px 20px;
  padding: 20px 16px 24px;
  border-radius: 6px;
  background: ${TCore.Surface.Surf2};
`;

export const StyledModalEmptyMsg = styled.div`
  margin: auto;
  color: ${({ theme }) => theme.blueGrey};
  line-height: 150px;
  text-align: center;
`;

export const ModalContentPlaceholder = styled(Col).withConfig({
  shouldForwardProp: (name) => name !== 'isCentered',
})<{ isCentered?: boolean }>`
  ${TextS14.R400}
  align-items: ${({ isCentered }) => (isCentered ? 'center' : 'flex-start')};
  justify-content: ${({ isCentered }) => (isCentered ? 'center' : 'flex-start')};
  min-height: 152px;
  color: ${TCore.Emp.Medium11};
`;

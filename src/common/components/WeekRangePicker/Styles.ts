import styled from 'styled-components';

const TodayButton = styled.button`
  margin-right: 10px;
  padding: 6px 12px;
  border: 1px solid ${({ theme }) => theme.stroke2};
  border-radius: 4px;
  background: none;
  color: inherit;
  font-size: 14px;
  font-weight: 400;
  cursor: pointer;

  &:disabled {
    cursor: default;
  }
`;

/** Its two buttons look like one. */
const ArrowsContainer = styled.div`
  display: flex;

  button {
    border: 1px solid ${({ theme }) => theme.stroke2};
    background: none;
    cursor: pointer;
  }
  button:first-child {
    border-right: 0;
    border-radius: 4px 0 0 4px;
  }
  button:last-child {
    border-left: 0;
    border-radius: 0 4px 4px 0;
  }
`;

const RangeLabelContainer = styled.div`
  margin-right: 10px;
  letter-spacing: -0.3px;
`;

const DateContainer = styled.div`
  display: flex;
  flex-direction: row;
  outline: none;
  color: ${({ theme }) => theme.primary};
  font-size: 16px;
  font-weight: 500;
  line-height: 20px;
  cursor: pointer;
`;

/** Parts that the containers around the picker hide in narrow windows. */
export const Styles = { TodayButton, ArrowsContainer, RangeLabelContainer, DateContainer };

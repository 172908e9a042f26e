import styled from 'styled-components';
import { ZEP } from '../Kestova/Colors';
import { Label12 } from '../Kestova/Typography';

/** The line below a field. */
export const SecondaryText = styled.div`
  ${Label12.R400}
  margin-top: 6px;
  padding-bottom: 2px;
  color: ${ZEP.Lt.Emphasis.Medium};
`;

/** What is wrong with a field, with or without an icon before it; several stand below each other. */
export const ErrorText = styled(SecondaryText)`
  display: inline-flex;
  align-items: center;
  gap: 4px;
  width: 100%;
  vertical-align: top;
  color: ${ZEP.Lt.Danger.Default};

  svg {
    --svg-icon-color: ${ZEP.Lt.Danger.Default};
    flex: none;
  }
`;

export const ActionText = styled.button`
  padding: 0;
  color: ${({ theme }) => theme.blueGrey};
  font-size: 14px;
  line-height: 18px;
  letter-spacing: -0.2px;
  text-decoration: underline;
`;

export const PlainText = styled.span`
  color: #242c39;
  font-size: 16px;
  font-weight: 500;
  line-height: 16px;
`;

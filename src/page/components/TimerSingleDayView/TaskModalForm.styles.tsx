import type { ComponentProps } from 'react';
import styled from 'styled-components';
import { Button } from '@/ui/deprecated/Button/Button';
import {
  ReziseHandleWrapper,
  StyledTextAreaWrapper,
} from '@/ui/deprecated/Kestova/RichText/components/styles';
import { RowHeader, RowHeaderGroupName } from '@/ui/deprecated/VirtualSelect/styles';
import { phaseColor, projectColor } from './taskModalForm.css';

/** The colour is a CSS colour, as is that of the phase. */
export const ProjectColor = ({ color }: { color: string }) => (
  <span className={projectColor} style={{ background: color }} />
);

/** Says what the name beside it is to those who can't see it. */
export const PhaseColor = ({ color }: { color: string }) => (
  <span role="img" aria-label="Phase" className={phaseColor} style={{ background: color }} />
);

type ActionButtonProps = Omit<ComponentProps<typeof Button>, 'appearance' | 'size' | 'type'> & {
  isFilled?: boolean;
};

export const ActionButton = ({ isFilled, ...props }: ActionButtonProps) => (
  <Button {...props} type="button" appearance={isFilled ? 'primary' : 'clear'} />
);

/** Around the project field and its list. */
export const ProjectFieldWrapper = styled.div`
  ${RowHeader} {
    padding-top: 0;
    padding-bottom: 0;
  }
  ${RowHeaderGroupName} {
    font-size: 10px;
  }
`;

export const NotesWrapper = styled.div`
  margin-top: 24px;

  ${StyledTextAreaWrapper} {
    font-size: 13px;
  }
  ${ReziseHandleWrapper} {
    min-height: 120px;
  }
`;

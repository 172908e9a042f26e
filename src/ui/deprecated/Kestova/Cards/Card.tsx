import type { ReactNode, Ref } from 'react';
import styled from 'styled-components';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { Primary, ZEP } from '../Colors';
import { TextM } from '../Typography';

export const CardColors = { WHITE: 'white', BLUE: 'blue' } as const;

type CardColor = (typeof CardColors)[keyof typeof CardColors];

const LOOKS = {
  white: `
    border-width: 1px;
    border-radius: 16px;
    border-color: ${ZEP.Lt.Stroke.Stroke2};
    padding: 32px;
  `,
  blue: `
    border-width: 2px;
    border-radius: 5px;
    border-color: ${Primary.Zorl.Light[9]};
    background: ${Primary.Zorl.Light[3]};
    padding: 24px;
  `,
};

const Panel = styled.div<{ $color: CardColor }>`
  ${TextM.R400}
  display: flex;
  flex-direction: column;
  border-style: solid;
  color: ${ZEP.Lt.Emphasis.High};
  ${({ $color }) => LOOKS[$color]}
`;

interface CardProps {
  ref?: Ref<HTMLDivElement>;
  color?: CardColor;
  className?: string;
  id?: string;
  children?: ReactNode;
}

export const Card = ({ ref, color = CardColors.WHITE, className, id, children }: CardProps) => (
  <Panel ref={ref} id={id} className={joinClasses('kv-card', className)} $color={color}>
    {children}
  </Panel>
);

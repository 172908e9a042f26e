import styled from 'styled-components';
import type { legacyColors } from '@/libs/theme/legacyColors';
import { ZEP } from '../Kestova/Colors';
import { Label12 } from '../Kestova/Typography';

/** Stands above a field; without words it takes no room. */
export const FieldLabel = styled.label`
  ${Label12.M500}
  display: block;
  margin-bottom: 8px;
  color: ${ZEP.Lt.Emphasis.Medium};

  &:empty {
    display: none;
  }
`;

type LabelProps = {
  /** A colour of the theme, by its name. */
  color?: keyof typeof legacyColors;
};

export const Label = styled.div.withConfig({
  shouldForwardProp: (name) => name !== 'color',
})<LabelProps>`
  padding-top: 2px;
  outline: none;
  color: ${({ theme, color = 'emphasisMedium' }) => theme[color]};
  font-size: 14px;
`;

export const LinkLabel = styled.label`
  ${({ theme }) => theme.text.small}
  outline: none !important;
  color: ${({ theme }) => theme.emphasisMedium};
  text-decoration: underline;
  cursor: pointer;
`;

type ButtonLabelProps = {
  size?: 'verySmall' | 'small' | 'medium' | 'big';
  /** Lighter and not raised; small labels only. */
  normalWeight?: boolean;
};

const isPlain = ({ size, normalWeight }: ButtonLabelProps) =>
  normalWeight && (size === 'small' || size === 'verySmall');

/** The words of what looks like a button. */
export const ButtonLabel = styled.div.withConfig({
  shouldForwardProp: (name) => name !== 'size' && name !== 'normalWeight',
})<ButtonLabelProps>`
  margin-top: ${(props) => (isPlain(props) ? 0 : -2)}px;
  font-size: ${({ size }) => (size === 'big' ? 18 : 14)}px;
  font-weight: ${(props) => (isPlain(props) ? 400 : 600)};
  line-height: 0.75;
  white-space: nowrap;
`;

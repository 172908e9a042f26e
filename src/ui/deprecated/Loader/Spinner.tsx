/*
 * A small turning icon that sits in a line of text. The container turns any svg within it, and is
 * exposed on the component so that other styles can refer to it.
 */
import type { CSSProperties } from 'react';
import styled from 'styled-components';
import SpinnerIcon from '../Icons/icon-spinner';

const SpinnerContainer = styled.span`
  display: inline-flex;
  align-items: center;
  justify-content: center;
  height: 20px;
  vertical-align: -4px;

  svg {
    animation: rotate 0.6s linear infinite;
  }
`;

type SpinnerProps = {
  width?: CSSProperties['width'];
  height?: CSSProperties['height'];
  className?: string;
  style?: CSSProperties;
};

/**
 * `style` is spread last, so a width or height in it wins over the props.
 */
const SpinnerMark = ({ width = 'auto', height = 'auto', className = '', style }: SpinnerProps) => (
  <SpinnerContainer className={className} style={{ width, height, ...style }}>
    <SpinnerIcon color="#068edf" />
  </SpinnerContainer>
);

/** `_styles` is for other style sheets to select. */
export const Spinner = Object.assign(SpinnerMark, { _styles: { SpinnerContainer } });

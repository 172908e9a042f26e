import styled, { css } from 'styled-components';
import { type AvatarSize, getAvatarSizeStyles } from './AvatarImage';

export const AvatarEditLink = styled.label`
  position: absolute;
  inset: 0;
  z-index: 1;
  display: flex;
  align-items: center;
  justify-content: center;
  padding: 0;
  border-radius: 50%;
  background: rgba(36, 44, 57, 0.8);
  color: ${({ theme }) => theme.white};
  font-size: 12px;
  font-weight: 500;
  line-height: 16px;
  letter-spacing: normal;
  text-align: center;
  cursor: pointer;
  opacity: 0;

  /* Drawn as a label, it holds what takes the focus. */
  &:focus-visible,
  &:has(:focus-visible) {
    outline: 2px solid ${({ theme }) => theme.primary};
    outline-offset: 2px;
    opacity: 1;
  }
`;

export const AvatarEditLinkContainer = styled.div<{ $size: AvatarSize }>`
  position: relative;
  isolation: isolate;
  border-radius: 50%;
  cursor: pointer;
  ${({ $size }) => getAvatarSizeStyles({ size: $size })}

  &:hover ${AvatarEditLink} {
    opacity: 1;
  }
`;

export const AvatarEditorContainer = styled.div`
  display: flex;
  justify-content: center;
  overflow: hidden;
`;

const thumb = css`
  box-sizing: border-box;
  width: 20px;
  height: 20px;
  border: none;
  border-radius: 50%;
  background: ${({ theme }) => theme.blueGrey};
  appearance: none;
`;

export const ZoomFactorContainer = styled.div`
  display: flex;
  align-items: center;
  justify-content: center;
  gap: 12px;
  margin-top: 20px;

  input {
    flex: 1;
    min-width: 0;
    max-width: 240px;
    height: 10px;
    margin: 0;
    border-radius: 5px;
    background: ${({ theme }) => theme.grey};
    cursor: pointer;
    appearance: none;

    &::-webkit-slider-thumb {
      ${thumb}
    }
    &:focus-visible {
      outline: none;
    }
    &:focus-visible::-webkit-slider-thumb {
      outline: 2px solid ${({ theme }) => theme.primary};
      outline-offset: 2px;
    }
  }
`;

/*
 * Lays out the tags of a cell in one line, and the rest of them in lines that wrap.
 */
import styled from 'styled-components';

export const Tags = styled.div`
  display: flex;
  align-items: center;
  width: 100%;

  .more-tags-link {
    outline: none;
  }
`;

/**
 * The 4px between tags must equal `MARGIN` in `useVisibleTags`, which counts them in when it works
 * out how many fit.
 */
export const TagsContainer = styled.div`
  position: relative;
  display: flex;

  > * + * {
    margin-left: 4px;
  }
`;

/** The tags that had no room, in their tooltip. */
export const MoreTags = styled.div`
  display: flex;
  flex-wrap: wrap;
  row-gap: 4px;
  align-items: center;
  text-align: left;

  > *:not([style*='display: none']) + * {
    margin-left: 4px;
  }
`;

import styled from 'styled-components';

export const StyledMainWrapper = styled.main`
  display: flex;
  flex: 1 1 auto;
  height: 100%;
`;

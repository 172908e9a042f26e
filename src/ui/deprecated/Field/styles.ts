/*
 * Supplies the elements that ReadOnlyField puts its values in: text blocks, a colour circle and a
 * wrapping row of tags. ScrollableValue extends PlainValue, so a change to the latter's font,
 * colour or least height reaches both.
 */
import styled from 'styled-components';
import { ZEP } from '../Kestova/Colors';
import { Label12, TextL } from '../Kestova/Typography';

const { High } = ZEP.Lt.Emphasis;

export const PlainValue = styled.div`
  ${TextL.M500}
  min-height: 40px;
  color: ${High};
`;

export const ScrollableValue = styled(PlainValue)`
  display: block;
  max-height: 123px;
  overflow-y: auto;
`;

export const PhaseName = styled.div`
  ${Label12.SB600}
  color: ${High};
`;

/** The colour's six digits, without the "#". */
export const ColorCircle = styled.div.attrs<{ $color: string }>(({ $color, style }) => ({
  style: { background: `#${$color}`, ...style },
}))`
  width: 24px;
  height: 24px;
  border-radius: 50%;
`;

/**
 * The gaps are the children's own margins, so wrapped rows stay 10px apart as well.
 */
export const Tokens = styled.div`
  display: flex;
  flex-wrap: wrap;

  > * {
    margin: 0 10px 10px 0;
  }
  > :last-child {
    margin-right: 0;
  }
`;

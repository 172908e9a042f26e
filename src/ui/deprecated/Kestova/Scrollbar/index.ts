import { ZEP } from '../Colors';

const { Surf2, Surf5 } = ZEP.Lt.Surface;

/** A pill within a bar; the transparent border keeps it off the bar's edges. */
const scrollbar = (width: number, border: string) => `
  &::-webkit-scrollbar {
    width: ${width}px;
  }
  &::-webkit-scrollbar-track,
  &::-webkit-scrollbar-thumb {
    border: ${border};
    border-radius: 999px;
    background-clip: padding-box;
  }
  &::-webkit-scrollbar-track {
    background-color: ${Surf2};
  }
  &::-webkit-scrollbar-thumb {
    background-color: ${Surf5};
  }
`;

export const Default = scrollbar(14, '4px solid transparent');
export const List = scrollbar(4, '0');

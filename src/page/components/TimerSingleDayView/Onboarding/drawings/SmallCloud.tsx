import type { SVGProps } from 'react';
import { Raised } from './Raised';

/** 46 wide and 30 high. */
export const SmallCloud = (props: Pick<SVGProps<SVGPathElement>, 'fill' | 'transform'>) => (
  <Raised>
    <path d="M11 30a10 10 0 0 1-.9-20A15 15 0 0 1 38 7.6 11.4 11.4 0 0 1 45.6 30z" {...props} />
  </Raised>
);

import type { CSSProperties, ReactNode } from 'react';
import { BaseEntityLayer } from './BaseEntityLayer';
import { entityItemBox } from './entityItem.css';

type BoxPictureProps = Pick<CSSProperties, 'width' | 'height'> & {
  rounded: boolean;
  /** Of the box that is shown. */
  styles: CSSProperties;
  children: ReactNode;
};

const getPictureShadow = () => (window as { TASK_DRAG_SHADOW?: string }).TASK_DRAG_SHADOW;

/** What a pressed box hands over to be drawn under the pointer. */
export const BoxPicture = ({ width, height, rounded, styles, children }: BoxPictureProps) => (
  <BaseEntityLayer
    rounded={rounded}
    isStart
    isEnd
    style={{ width, height, boxShadow: getPictureShadow() }}
  >
    <div className={entityItemBox} data-rounded={rounded} data-is-start data-is-end style={styles}>
      {children}
    </div>
  </BaseEntityLayer>
);

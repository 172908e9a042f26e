import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { MODAL_OFFSET_TRANSITION, StyledModalMotionWrapper } from './dialogStyles';

type Props = {
  /** Without it, a new height is there at once. */
  isGliding: boolean;
  children?: ReactNode;
};

/** The dialog's ground, which grows and shrinks with what stands on it. */
export const GlidingContent = ({ isGliding, children }: Props) => {
  const wrapper = useRef<HTMLDivElement>(null);
  const glide = useRef<Animation>(undefined);
  const lastHeight = useRef(0);

  useLayoutEffect(() => {
    const element = wrapper.current;
    if (!element) return;
    const isUnderWay = glide.current?.playState === 'running';
    const from = isUnderWay ? element.offsetHeight : lastHeight.current;
    glide.current?.cancel();
    const to = element.offsetHeight;
    lastHeight.current = to;
    if (!isGliding || !from || from === to) return;
    glide.current = element.animate(
      [{ height: `${from}px` }, { height: `${to}px` }],
      MODAL_OFFSET_TRANSITION,
    );
  });

  return <StyledModalMotionWrapper ref={wrapper}>{children}</StyledModalMotionWrapper>;
};

import { type RefObject, useEffect, useState } from 'react';

/** By then the first layout has come to rest. */
const SETTLED_MS = 500;

/** The window's inner width, and the height of the grid once a screen has attached it. */
export const useWindowSizes = (scrollWrapperRef: RefObject<HTMLElement | null>) => {
  const [windowWidth, setWindowWidth] = useState(() => window.innerWidth);
  const [scrollWrapperHeight, setScrollWrapperHeight] = useState(0);

  useEffect(() => {
    const measure = () => {
      setWindowWidth(window.innerWidth);
      const wrapper = scrollWrapperRef.current;
      if (wrapper) setScrollWrapperHeight(wrapper.getBoundingClientRect().height);
    };
    measure();
    const timeout = setTimeout(measure, SETTLED_MS);
    window.addEventListener('resize', measure);
    return () => {
      clearTimeout(timeout);
      window.removeEventListener('resize', measure);
    };
  }, [scrollWrapperRef]);

  return { windowWidth, scrollWrapperHeight };
};

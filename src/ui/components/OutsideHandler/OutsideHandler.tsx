import { Slot } from 'radix-ui';
import { type CSSProperties, type ReactNode, type RefObject, useEffect, useRef } from 'react';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';

type ElementHolder = RefObject<Element | null>;

type OutsideHandlerProps = {
  children?: ReactNode;
  /** Hears of clicks that begin and end outside, with the event of the release. */
  onClickOutside?: (event: MouseEvent) => void;
  /** A click that ends in one of these isn't outside. */
  excludeRef?: ElementHolder | readonly ElementHolder[];
  enable?: boolean;
  /** Watches the only child itself, which has to take a `ref`. */
  noWrapper?: boolean;
  /** Of the box around the children. */
  style?: CSSProperties;
};

// The path still knows what the click itself has taken off the page.
const isInside = (event: MouseEvent, { current: element }: ElementHolder) =>
  element !== null && event.composedPath().includes(element);

export const OutsideHandler = ({
  children,
  onClickOutside,
  excludeRef = [],
  enable = true,
  noWrapper,
  style,
}: OutsideHandlerProps) => {
  const root = useRef<HTMLDivElement>(null);
  const handleRelease = useCallbackRef((event: MouseEvent) => {
    if ([root, excludeRef].flat().some((holder) => isInside(event, holder))) return;
    onClickOutside?.(event);
  });

  useEffect(() => {
    if (!enable) return;

    const handlePress = (event: MouseEvent) => {
      if (isInside(event, root)) return;
      document.addEventListener('mouseup', handleRelease, { capture: true, once: true });
    };

    // Before anybody can keep the events for themselves.
    document.addEventListener('mousedown', handlePress, true);
    return () => {
      document.removeEventListener('mousedown', handlePress, true);
      document.removeEventListener('mouseup', handleRelease, true);
    };
  }, [enable, handleRelease]);

  return noWrapper ? (
    <Slot.Root ref={root}>{children}</Slot.Root>
  ) : (
    <div ref={root} style={style}>
      {children}
    </div>
  );
};

/*
 * Draws an option's description, or a bar while it loads, and fades from one to the other.
 * `getBlocks` turns the two props into a list of one block at most, and `useTransition` compares
 * the keys of successive lists to tell which block comes in and which goes out.
 */
import { animated, useTransition } from '@react-spring/web';
import { memo, type ReactNode } from 'react';
import { SkeletonRectangle } from '@/ui/components/Skeleton/SkeletonRectangle';
import { joinClasses } from '@/ui/helpers/joinClasses';
import {
  optionDescription,
  optionDescriptionText,
  skeleton,
  textSkeleton,
} from './optionDescription.css';

type VirtualSelectOptionDescriptionProps = {
  description?: ReactNode;
  /** Shows a bar in the place of the description. */
  isLoading?: boolean;
  className?: string;
};

type Position = 'relative' | 'absolute';
type Block = { key: string; className: string; content: ReactNode };

/**
 * Loading wins over a description that is already there. An empty one, such as '', gives no block,
 * so that the last block just fades out.
 */
const getBlocks = (description: ReactNode, isLoading: boolean): Block[] => {
  if (isLoading) {
    const bar = <SkeletonRectangle className={skeleton} />;
    return [{ key: 'skeleton', className: textSkeleton, content: bar }];
  }
  return description
    ? [{ key: 'description', className: optionDescriptionText, content: description }]
    : [];
};

/** The second line of an option. */
export const VirtualSelectOptionDescription = memo(function VirtualSelectOptionDescription({
  description,
  isLoading = false,
  className,
}: VirtualSelectOptionDescriptionProps) {
  const fade = useTransition(getBlocks(description, isLoading), {
    // The key stands for the kind of block: a description that changes to another text keeps its
    // key and is replaced without a fade.
    keys: ({ key }) => key,
    initial: { opacity: 1, position: 'relative' as Position },
    from: { opacity: 0, position: 'relative' as Position },
    enter: { opacity: 1, position: 'relative' as Position },
    // Out of the way of the block that comes in.
    leave: { opacity: 0, position: 'absolute' as Position },
    config: { duration: 150 },
  });

  return (
    <div className={joinClasses(optionDescription, className)}>
      {fade(({ opacity, position }, block) => (
        <animated.div className={block.className} style={{ opacity, position }}>
          {block.content}
        </animated.div>
      ))}
    </div>
  );
});

/*
 * Puts the classes of the tag recipe on a span, followed by the caller's own.
 */
import type { RecipeVariants } from '@vanilla-extract/recipes';
import type { ReactNode, Ref } from 'react';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { tag } from './tag.css';

/**
 * Taken from the recipe, so a size or colour added there is accepted here as well.
 */
type Variants = NonNullable<RecipeVariants<typeof tag>>;

interface TagProps {
  ref?: Ref<HTMLSpanElement>;
  size?: Variants['size'];
  /**
   * Left out, it adds no class, and the caller's variables or the fallbacks decide.
   */
  color?: Variants['color'];
  className?: string;
  children?: ReactNode;
  'data-testid'?: string;
}

export const Tag = ({
  ref,
  size = 'default',
  color,
  className,
  children,
  'data-testid': testId,
}: TagProps) => (
  <span ref={ref} className={joinClasses(tag({ size, color }), className)} data-testid={testId}>
    {children}
  </span>
);

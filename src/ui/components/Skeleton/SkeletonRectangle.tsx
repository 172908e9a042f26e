import { joinClasses } from '@/ui/helpers/joinClasses';
import { skeletonRectangle } from './skeletonRectangle.css';

/** Stands where something is still loading; `className` may give it another size. */
export const SkeletonRectangle = ({ className }: { className?: string }) => (
  <div
    role="presentation"
    aria-label="skeleton-rectangle"
    className={joinClasses(className, skeletonRectangle)}
  />
);

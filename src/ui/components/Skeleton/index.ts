export { SkeletonRectangle } from './SkeletonRectangle';

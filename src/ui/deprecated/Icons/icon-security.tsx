/*
 * Draws a dark shield with a padlock cut out of it. The cut depends on the lock's outline running
 * against the shield's under the nonzero rule.
 */
import { SvgFrame } from './SvgFrame';

interface SecurityProps {
  /** Colours the drawing element alone: the shield keeps its own colour. */
  fill?: string;
  /**
   * Goes to the drawing element, not to the path.
   */
  className?: string;
}

export default function Security({ fill = '#1A90DC', className }: SecurityProps) {
  return (
    <SvgFrame width={14} height={17} viewBox="0 0 14 17" fill={fill} className={className}>
      <path
        d="M7 0 1 2.25A1.5 1.5 0 0 0 0 3.65V8c0 4.2 2.8 7.4 7 9 4.2-1.6 7-4.8 7-9V3.65a1.5 1.5 0 0 0-1-1.4zM5 7.5V6a2 2 0 0 1 4 0v1.5a1 1 0 0 1 1 1V11a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1V8.5a1 1 0 0 1 1-1zm1 0h2V6a1 1 0 0 0-2 0z"
        fill="#363D46"
        fillRule="nonzero"
      />
    </SvgFrame>
  );
}

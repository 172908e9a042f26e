import { joinClasses } from '@/ui/helpers/joinClasses';
import { createEssentialIcon, type EssentialIconProps } from './createEssentialIcon';
import { animated as animatedClass } from './IconSpinner.css';

const Arc = createEssentialIcon('IconSpinner', [
  {
    d: 'M4.75 12a7.25 7.25 0 1 1 3.63 6.28',
    stroke: '#000',
    strokeWidth: 1.5,
    strokeLinecap: 'round',
  },
]);

interface IconSpinnerProps extends EssentialIconProps {
  animated?: boolean;
}

export const IconSpinner = ({ animated, className, ...props }: IconSpinnerProps) => (
  <Arc {...props} className={animated ? joinClasses(animatedClass, className) : className} />
);

/*
 * Draws a bell, with an amber dot at its upper right on request. The 32-unit box follows the
 * caller's properties and so replaces theirs, while a reference is handed on.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import BaseIcon, { type BaseIconProps } from './BaseIcon';

interface IconNotificationProps extends BaseIconProps {
  showIndicator?: boolean;
}

/**
 * `showIndicator` is taken out of the properties, so `BaseIcon` never receives it.
 */
export default function IconNotification({
  showIndicator = false,
  ...props
}: IconNotificationProps) {
  const paint = { stroke: '#344765' };
  return (
    <BaseIcon {...props} viewBox="0 0 32 32">
      <path
        {...line(
          'M16 5.25a7 7 0 0 0-7 7v4.1c0 .9-.26 1.77-.75 2.52l-1.3 2A1.2 1.2 0 0 0 7.95 22.75h16.1a1.2 1.2 0 0 0 1-1.88l-1.3-2A4.6 4.6 0 0 1 23 16.35v-4.1a7 7 0 0 0-7-7z',
          paint,
        )}
      />
      <path {...line('M13.25 26.25a4 4 0 0 0 5.5 0', paint)} />
      {showIndicator && (
        // In a group the dot keeps its colour whatever the icon's is.
        <g>
          <circle cx="24" cy="8" r="3.98" fill="rgb(255,202,105)" />
        </g>
      )}
    </BaseIcon>
  );
}

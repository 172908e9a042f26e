import type { ComponentProps } from 'react';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { container, dragging } from './scheduleContainer.css';

type ScheduleContainerProps = ComponentProps<'div'> & { $isDragging: boolean };

/** Holds the whole schedule. Its class names tell the items inside which view they are in. */
export const ScheduleContainer = ({ $isDragging, className, ...props }: ScheduleContainerProps) => (
  <div {...props} className={joinClasses(container, $isDragging && dragging, className)} />
);

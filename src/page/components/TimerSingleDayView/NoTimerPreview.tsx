import { hint } from './focusedTimerPreview.css';
import { IconFinger } from './IconFinger';

export const NoTimerPreview = () => (
  <div className={hint}>
    <IconFinger style={{ flex: 'none', margin: '0 20px' }} />
    Select a task to start
  </div>
);

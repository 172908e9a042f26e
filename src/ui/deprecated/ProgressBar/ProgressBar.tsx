import type { CSSProperties } from 'react';
import { ProgressBarContainer, ProgressIndicator } from './styles';
import { useProgress } from './useProgress';

type ProgressBarProps = {
  /** In percent. */
  value?: number;
  /** Creeps on by itself while the work can't be measured; read when the bar is mounted. */
  autotune?: boolean;
  style?: CSSProperties;
};

const Bar = ({ value = 0, autotune = true, style }: ProgressBarProps) => {
  const shown = useProgress(value, autotune);
  return (
    <ProgressBarContainer
      style={style}
      role="progressbar"
      aria-label="Progress"
      aria-valuenow={shown}
    >
      <ProgressIndicator style={{ width: `${shown}%` }} />
    </ProgressBarContainer>
  );
};

/** `_styles` is for other style sheets to select. */
const ProgressBar = Object.assign(Bar, { _styles: { ProgressBarContainer, ProgressIndicator } });

export default ProgressBar;

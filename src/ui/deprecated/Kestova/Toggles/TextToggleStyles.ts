import { labelBase } from './textToggle.css';

/** For style sheets of others that select the segments. */
export const TextToggleStyles = { label: `.${labelBase}` };

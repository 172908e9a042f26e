export { Button } from './Button';
export { ButtonOrLink } from './ButtonOrLink';
export { useButtonAutoFocus } from './useButtonAutoFocus';

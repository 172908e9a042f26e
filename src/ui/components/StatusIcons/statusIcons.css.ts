import { style } from '@vanilla-extract/css';

// A button or tag sets the variable for the icons in it; these keep the status's own colour.
const coloured = (color: string) => style({ vars: { '--svg-icon-color': `${color} !important` } });

export const iconProjectDraft = coloured('#344967');
export const iconProjectTentative = coloured('#F76808');
export const iconProjectConfirmed = coloured('#11AF45');

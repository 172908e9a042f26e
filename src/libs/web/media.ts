import { ResizeService } from './ResizeService';

/** The breakpoint that the style sheet names for the element; empty where it names none. */
export const mediaBridge = (element: Element = document.body): string =>
  getComputedStyle(element).getPropertyValue('--current-breakpoint').replace(/['"]/g, '');

let currentMedia = '';

const refresh = () => {
  currentMedia = mediaBridge();
  document.documentElement.style.setProperty('--screen-height', `${window.innerHeight}px`);
};
refresh();
ResizeService.add(refresh);

/** "small", "medium", "large" or "xlarge". */
export const getMedia = (): string => currentMedia || mediaBridge();

export const isMedia = (name: string) => getMedia() === name;
export const isMediaSmall = () => isMedia('small');
export const isMediaMedium = () => isMedia('medium');
export const isMediaLarge = () => isMedia('large');
export const isMediaXLarge = () => isMedia('xlarge');

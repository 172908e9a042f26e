import { tooltipPlace } from './tooltip.css';

const PRESSABLE = 'a, button, input, [tabindex]';

/**
 * As a tooltip's `ref`: tells its styles whether there is something to press in it, which may come
 * late. Rules with `:has()` would have the browser look for tooltips at every change of the page.
 */
export const markPressable = (content: HTMLElement | null) => {
  if (!content) return;
  const mark = () =>
    content.toggleAttribute('data-pressable', content.querySelector(PRESSABLE) !== null);
  content.parentElement?.classList.add(tooltipPlace);
  mark();
  const observer = new MutationObserver(mark);
  observer.observe(content, { childList: true, subtree: true });
  return () => observer.disconnect();
};

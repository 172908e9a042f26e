const PSEUDO_CLASS = /:(hover|active|focus)(-visible|-within)?(?![-\w])/g;

/** The selector weighs the same after it, so that no rule overtakes another. */
const addLooks = (selector: string) =>
  selector.replace(
    PSEUDO_CLASS,
    (found, look) => `:is(${found}, [data-look="${look}"] :where(:not(:disabled)))`,
  );

const changeRules = (rules: CSSRuleList) => {
  for (const rule of rules) {
    if (rule instanceof CSSStyleRule && !rule.selectorText.includes('data-look')) {
      const selector = addLooks(rule.selectorText);
      if (selector !== rule.selectorText) rule.selectorText = selector;
    }
    if ('cssRules' in rule) changeRules(rule.cssRules as CSSRuleList);
  }
};

const changeSheets = () => {
  for (const { cssRules } of document.styleSheets) changeRules(cssRules);
};

/** Lets everything inside `data-look="hover"` look as if the pointer were over it, and so on. */
export const showLooks = () => {
  changeSheets();
  // A sheet that gets another rule is read anew, without the changes.
  const observer = new MutationObserver(changeSheets);
  observer.observe(document.head, { childList: true, subtree: true });
  return () => observer.disconnect();
};

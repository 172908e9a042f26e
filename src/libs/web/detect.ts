type PlatformKind = 'mac' | 'ios' | 'win';
type BrowserKind = 'edge' | 'safari' | 'chrome' | 'firefox' | 'ie' | 'opera';

export const detectPlatform = (platformText: string): PlatformKind | undefined => {
  if (/mac/i.test(platformText)) return 'mac';
  if (/iphone|ipod|ipad/i.test(platformText)) return 'ios';
  if (/win32/i.test(platformText)) return 'win';
  return undefined;
};

export const detectBrowser = (userAgentText: string): BrowserKind | undefined => {
  const text = userAgentText.toLowerCase();
  if (text.includes('edge/')) return 'edge';
  // Others name Safari too, but after their own name.
  if (/^(?:(?!chrome|android).)*safari/.test(text)) return 'safari';
  if (text.includes('chrome')) return 'chrome';
  if (text.includes('firefox')) return 'firefox';
  if (text.includes('msie ') || text.includes('trident/')) return 'ie';
  if ('opera' in globalThis) return 'opera';
  return undefined;
};

const { navigator } = globalThis;

export const platform = detectPlatform(navigator?.platform ?? '');
export const userAgent = detectBrowser(navigator?.userAgent ?? '');
export const isSafari = userAgent === 'safari';

import { expect, test } from 'vitest';
import { withoutSecrets } from './withoutSecrets';

test('tokens and passwords leave a report, the rest of it stays', () => {
  const jwt = 'eyJhbGciOiJIUzI1NiJ9.eyJjb21wYW55Ijp7ImlkIjoxfX0.c2lnbmF0dXJl';
  const report = {
    message: `Refused ${jwt} for entry 12`,
    breadcrumbs: [{ data: { url: 'https://api.tavro.example/v3/x?token=s3cret&page=2' } }],
    contexts: {
      additionalInfo: { access_token: 's3cret', headers: { Authorization: 's3cret' }, id: 12 },
    },
    exception: { values: [{ value: 'Bearer s3cret was refused' }] },
    sdkProcessingMetadata: { scope: () => 'kept as it is' },
  };

  const cleaned = withoutSecrets(report);
  expect(JSON.stringify(cleaned)).not.toMatch(/s3cret|eyJ/);
  expect(cleaned).toMatchObject({
    message: 'Refused [removed] for entry 12',
    breadcrumbs: [{ data: { url: 'https://api.tavro.example/v3/x?token=[removed]&page=2' } }],
    contexts: { additionalInfo: { id: 12 } },
  });
  expect(cleaned.sdkProcessingMetadata).toBe(report.sdkProcessingMetadata);
});

const PAGE = 'file:///C:/Users/Sam%20Field/AppData/Local/Tavro/resources/app.asar/dist/pages/page';

test.each([
  [`${PAGE}/index.html?BUILD_MODE=test#/day`, 'dist/pages/page/index.html?BUILD_MODE=test#/day'],
  ['/C:/Users/Sam%20Field/app/dist/pages/page/index.html', 'dist/pages/page/index.html'],
  ["C:\\Users\\Sam O'Field\\app.asar\\dist\\shell\\main.cjs", 'dist\\shell\\main.cjs'],
  ['\\\\office\\people\\sam\\app\\dist\\shell\\main.cjs', 'dist\\shell\\main.cjs'],
  ['/Users/sam/Applications/Tavro.app/Contents/dist/shell/main.cjs', 'dist/shell/main.cjs'],
  ['file:///Volumes/Sam/Tavro.app/dist/pages/assets/a.js', 'dist/pages/assets/a.js'],
  [
    `at f (${PAGE}/a.js:1:2)\n  at g (/home/sam/dist/shell/b.cjs:3:4)`,
    'at f (dist/pages/page/a.js:1:2)\n  at g (dist/shell/b.cjs:3:4)',
  ],
  [
    "ENOENT: open '/Users/sam field/Library/key' at /Users/sam field/dist/shell/main.cjs",
    "ENOENT: open '~/Library/key' at dist/shell/main.cjs",
  ],
  ["EPERM: rename 'C:\\Users\\Sam\\a' -> 'C:\\Users\\Sam\\b'", "EPERM: rename '~\\a' -> '~\\b'"],
  [
    "EPERM: rename 'D:\\Profiles\\Users\\Sam Field\\AppData\\a' -> '\\\\office\\sam\\AppData\\b'",
    "EPERM: rename '~\\AppData\\a' -> '~\\AppData\\b'",
  ],
  [
    'https://api.tavro.example/users/12/dist/pages/3',
    'https://api.tavro.example/users/12/dist/pages/3',
  ],
  ['node:internal/process/execution', 'node:internal/process/execution'],
])('of the path in "%s" only what lies in the program is sent', (text, sent) => {
  const frames = [{ filename: text, module: 'Users.sam.dist.shell:main' }];
  const report = { frames, sdkProcessingMetadata: {} };
  expect(withoutSecrets(report).frames).toEqual([{ filename: sent }]);
});

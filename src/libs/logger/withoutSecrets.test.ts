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

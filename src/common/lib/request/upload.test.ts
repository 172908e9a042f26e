import { beforeAll, expect, test, vi } from 'vitest';
import { request } from './request';
import { FakeXhr, fakeUploads } from './testing/fakeUploads';
import { APP_HOST, initializeTestConfig } from './testing/initializeTestConfig';

beforeAll(initializeTestConfig);

const file = new Blob(['x'], { type: 'image/png' });

test('uploads report their progress and resolve with the parsed reply', async () => {
  const sent = fakeUploads({
    progress: [
      { lengthComputable: false, loaded: 0, total: 0 },
      { lengthComputable: true, loaded: 1, total: 4 },
    ],
  });
  const onProgress = vi.fn();
  const headers = { Authorization: 'Bearer x' };
  const options = { hostname: `${APP_HOST}/`, headers, onProgress };
  expect(await request.upload('avatars?a=1', file, options)).toEqual({ filename: 'a.png' });
  expect(onProgress.mock.calls).toEqual([[0], [25]]);

  const onFormProgress = vi.fn();
  await request.form('import', new FormData(), { method: 'PUT', onProgress: onFormProgress });
  expect(onFormProgress.mock.calls).toEqual([[{ percents: 25, total: 4, loaded: 1 }]]);

  await request.uploadAws('https://storage.example/a', file);
  expect(sent).toMatchObject([
    { request: `POST ${APP_HOST}/avatars?a=1`, headers, withCredentials: false },
    { request: `POST ${APP_HOST}/import`, headers: {}, withCredentials: true },
    { request: 'PUT https://storage.example/a', headers: { 'Content-Type': 'image/png' } },
  ]);
});

test.each([
  [{ status: 413 }, expect.any(FakeXhr), expect.any(FakeXhr)],
  [{ isLost: true }, expect.any(FakeXhr), 'error event'],
  [{ status: 201, responseText: 'no JSON' }, expect.any(SyntaxError), expect.any(FakeXhr)],
])('a failed upload (%o) rejects', async (outcome, failure, storageFailure) => {
  fakeUploads(outcome);
  await expect(request.upload('a', file)).rejects.toEqual(failure);
  await expect(request.ajaxForm('a', {})).rejects.toEqual(failure);
  await expect(request.uploadAws('a', file)).rejects.toEqual(storageFailure);
});

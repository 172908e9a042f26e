import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { request } from './request';
import { APP_HOST, initializeTestConfig } from './testing/initializeTestConfig';

beforeAll(initializeTestConfig);

type Progress = Pick<ProgressEvent, 'lengthComputable' | 'loaded' | 'total'>;

const answer = { status: 200, responseText: '{"filename":"a.png"}', isLost: false };
const progress: Progress[] = [
  { lengthComputable: false, loaded: 0, total: 0 },
  { lengthComputable: true, loaded: 1, total: 4 },
];
let sent: FakeXhr[];

class FakeXhr {
  upload: { onprogress?: (event: Progress) => void } = {};
  onload = () => undefined;
  onerror = (_event: unknown) => undefined;
  withCredentials = false;
  status = answer.status;
  responseText = answer.responseText;
  request = '';
  headers: Record<string, string> = {};

  open(method: string, address: string) {
    this.request = `${method} ${address}`;
  }

  setRequestHeader(name: string, value: string) {
    this.headers[name] = value;
  }

  send() {
    sent.push(this);
    for (const event of progress) this.upload.onprogress?.(event);
    if (answer.isLost) this.onerror('error event');
    else this.onload();
  }
}

beforeEach(() => {
  sent = [];
  Object.assign(answer, { status: 200, responseText: '{"filename":"a.png"}', isLost: false });
  vi.stubGlobal('XMLHttpRequest', FakeXhr);
});

const file = new Blob(['x'], { type: 'image/png' });

test('uploads report their progress and resolve with the parsed reply', async () => {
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
  Object.assign(answer, outcome);
  await expect(request.upload('a', file)).rejects.toEqual(failure);
  await expect(request.ajaxForm('a', {})).rejects.toEqual(failure);
  await expect(request.uploadAws('a', file)).rejects.toEqual(storageFailure);
});

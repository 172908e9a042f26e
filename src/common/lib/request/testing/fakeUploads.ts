import { vi } from 'vitest';

type Progress = Pick<ProgressEvent, 'lengthComputable' | 'loaded' | 'total'>;

type UploadAnswer = {
  status: number;
  responseText: string;
  isLost?: boolean;
  progress?: Progress[];
};

let answer: UploadAnswer;
let sent: FakeXhr[];

export class FakeXhr {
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
    for (const event of answer.progress ?? []) this.upload.onprogress?.(event);
    if (answer.isLost) this.onerror('error event');
    else this.onload();
  }
}

/** Answers uploads until the test ends; the returned list grows with each of them. */
export const fakeUploads = (given: Partial<UploadAnswer> = {}): FakeXhr[] => {
  answer = { status: 200, responseText: '{"filename":"a.png"}', ...given };
  sent = [];
  vi.stubGlobal('XMLHttpRequest', FakeXhr);
  return sent;
};

import { config } from '@/libs/config/config';
import type { RequestOptions, UploadOptions } from './types';

type Transfer = {
  method: string;
  address: string;
  body: XMLHttpRequestBodyInit | null;
  headers?: Record<string, string>;
  onProgress?: (event: ProgressEvent) => void;
};

/** Resolves when the reply is there, whatever its status; rejects with the error event. */
const transfer = (
  xhr: XMLHttpRequest,
  { method, address, body, headers = {}, onProgress }: Transfer,
): Promise<unknown> =>
  new Promise((resolve, reject) => {
    if (onProgress) xhr.upload.onprogress = onProgress;
    xhr.onload = resolve;
    xhr.onerror = reject;
    xhr.open(method, address);
    for (const [name, value] of Object.entries(headers)) xhr.setRequestHeader(name, value);
    xhr.send(body);
  });

/** Rejects with the request itself when it fails or is refused. */
const transferForJson = async <Reply>(xhr: XMLHttpRequest, details: Transfer): Promise<Reply> => {
  await transfer(xhr, details).catch(() => {
    throw xhr;
  });
  if (xhr.status < 200 || xhr.status > 299) throw xhr;
  return JSON.parse(xhr.responseText) as Reply;
};

/** Posts a form with the session cookie, to the web-app host only. */
export const ajaxForm = <Reply = unknown>(
  url: string,
  { body = null }: { body?: XMLHttpRequestBodyInit | null },
  { onProgress }: RequestOptions = {},
): Promise<Reply> => {
  const xhr = new XMLHttpRequest();
  xhr.withCredentials = true;
  return transferForJson<Reply>(xhr, {
    method: 'POST',
    address: `${config.api.hostname}/${url}`,
    body,
    onProgress:
      onProgress &&
      (({ lengthComputable, loaded, total }) => {
        if (lengthComputable) onProgress({ percents: (loaded / total) * 100, total, loaded });
      }),
  });
};

/** Posts a file as it is; the caller's headers authorise it. */
export const upload = <Reply = unknown>(
  url: string,
  file: Blob,
  { hostname = '', headers, onProgress }: UploadOptions = {},
): Promise<Reply> =>
  transferForJson<Reply>(new XMLHttpRequest(), {
    method: 'POST',
    address: `${hostname.replace(/\/$/, '')}/${url}`,
    body: file,
    headers,
    onProgress:
      onProgress &&
      (({ loaded, total }) => onProgress(total ? Math.trunc((loaded / total) * 100) : 0)),
  });

/** Puts a file at a pre-signed storage address. */
export const uploadAws = async (url: string, file: Blob): Promise<void> => {
  const xhr = new XMLHttpRequest();
  await transfer(xhr, {
    method: 'PUT',
    address: url,
    body: file,
    headers: { 'Content-Type': file.type },
  });
  if (xhr.status !== 200) throw xhr;
};

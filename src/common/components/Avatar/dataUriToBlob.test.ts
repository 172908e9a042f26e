/*
 * Checks that base64 and percent-encoded data URLs both give the right bytes, including ones above
 * 0x7f, and the header's media type.
 */
import { expect, test } from 'vitest';
import dataURItoBlob from './dataUriToBlob';

test.each([
  ['data:image/png;base64,iVBORw==', 'image/png', [0x89, 0x50, 0x4e, 0x47]],
  ['data:text/plain,a%89%2c', 'text/plain', [0x61, 0x89, 0x2c]],
])('%s keeps its bytes and its type', async (dataUrl, type, bytes) => {
  const blob = dataURItoBlob(dataUrl);
  expect(blob.type).toBe(type);
  expect([...new Uint8Array(await blob.arrayBuffer())]).toEqual(bytes);
});

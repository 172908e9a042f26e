/*
 * Renders `AvatarImage` and boils the result down to one line of text, so that a table can compare
 * title, photo, initials and status mark together. Two more tests follow the photo's `loaded`
 * class, with the browser's `complete` flag faked.
 */
import { fireEvent } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { DEFAULT_AVATAR_URL } from '@/libs/constants/avatar';
import { renderInKit } from '@/ui/testing/renderInKit';
import { AvatarImage, type AvatarImageProps } from './AvatarImage';

/**
 * `photo` is null for an avatar without an image, whatever the cast says; the table reads it with
 * `?.` for that reason.
 */
const draw = (props: AvatarImageProps) => {
  const circle = renderInKit(<AvatarImage {...props} />).container.firstElementChild;
  const photo = circle?.querySelector('img');
  return { circle, photo: photo as HTMLImageElement };
};

// The third and fourth rows show that the default picture's address isn't drawn as a photo. The
// last row shows a placeholder ignoring both the name and the status colour.
test.each<[AvatarImageProps, string]>([
  [{ name: 'Ann Mary Lee', tooltip: true }, 'Ann Mary Lee: AM'],
  [{ name: 'Ann', overrideInitials: '+3', imageUrl: 'a.png' }, ': a.png +3'],
  [{ imageUrl: DEFAULT_AVATAR_URL, size: 'lg' }, ': 80'],
  [{ imageUrl: DEFAULT_AVATAR_URL, size: 'sm2', statusColor: 'f00' }, ': 32 marked'],
  [{ size: 'huge' as 'lg' }, ': 40'],
  [{ name: 'Ann', statusColor: '#f00' }, ': A marked'],
  [{ name: 'Ann', isNewPlaceholderType: true, statusColor: '#f00' }, 'Placeholder: 24'],
])('%j shows "%s"', (props, expected) => {
  const { circle, photo } = draw(props);
  // Photo address, then the text or, where there is none, the icon's width, then the mark. Ann
  // with a photo and "+3" gives "a.png +3".
  const parts = [
    photo?.getAttribute('src'),
    circle?.textContent || circle?.querySelector('svg')?.getAttribute('width'),
    circle?.querySelector('[style*="border"]') && 'marked',
  ];
  expect(`${circle?.getAttribute('title')}: ${parts.filter(Boolean).join(' ')}`).toBe(expected);
});

test('a photo shows once it is there, and not when its successor fails', () => {
  // Faked on the prototype because the flag must be in place before the element exists.
  vi.spyOn(HTMLImageElement.prototype, 'complete', 'get').mockReturnValue(false);
  const { photo } = draw({ imageUrl: 'a.png' });
  expect(photo.className).toBe('');
  fireEvent.load(photo);
  expect(photo.className).toBe('loaded');
  fireEvent.error(photo);
  expect(photo.className).toBe('');
});

test('a photo that the browser has already shows at once', () => {
  vi.spyOn(HTMLImageElement.prototype, 'complete', 'get').mockReturnValue(true);
  expect(draw({ imageUrl: 'a.png' }).photo.className).toBe('loaded');
});

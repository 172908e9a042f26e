// Draws the tray icon's frames and the application's icon: node scripts/drawTrayFrames.mjs
import { mkdirSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { crc32, deflateSync } from 'node:zlib';

const FRAME_COUNT = 181;
const ICONS = fileURLToPath(new URL('../assets/icons/', import.meta.url));

// macOS reads only a template image's alpha; Windows shows the colour, which has to stand out on
// light and dark taskbars alike.
const TRAY_BLUE = [0x4b, 0x79, 0xf0];
const BLUE = [0x2e, 0x5f, 0xe8];
const WHITE = [0xff, 0xff, 0xff];

const chunk = (type, data) => {
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data]);
  const length = Buffer.alloc(4);
  length.writeUInt32BE(data.length);
  const check = Buffer.alloc(4);
  check.writeUInt32BE(crc32(body));
  return Buffer.concat([length, body, check]);
};

/** A square PNG; `pixelAt` gives red, green, blue and alpha (0 to 255) at a pixel's centre. */
const png = (size, pixelAt) => {
  const header = Buffer.alloc(13);
  header.writeUInt32BE(size, 0);
  header.writeUInt32BE(size, 4);
  header.set([8, 6], 8);
  const rows = Buffer.alloc(size * (size * 4 + 1));
  for (let y = 0; y < size; y += 1) {
    for (let x = 0; x < size; x += 1) {
      rows.set(pixelAt(x + 0.5, y + 0.5), y * (size * 4 + 1) + 1 + x * 4);
    }
  }
  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows, { level: 9 })),
    chunk('IEND', Buffer.alloc(0)),
  ]);
};

/** Distance from a point to a hand that starts at the centre; 0 turns points up. */
const distanceToHand = (x, y, turn, length) => {
  const angle = turn * 2 * Math.PI;
  const [directionX, directionY] = [Math.sin(angle), -Math.cos(angle)];
  const along = Math.max(0, Math.min(length, x * directionX + y * directionY));
  return Math.hypot(x - along * directionX, y - along * directionY);
};

/** How far a point lies outside the clock, in units of a 16 by 16 icon with its centre at 0, 0. */
const clock = (x, y, turn) =>
  Math.min(
    Math.abs(Math.hypot(x, y) - 6.5) - 0.75,
    distanceToHand(x, y, turn, 3.75) - 0.7,
    distanceToHand(x, y, 0.25, 2.5) - 0.7,
  );

const coverage = (distanceInPixels) => Math.max(0, Math.min(1, 0.5 - distanceInPixels));

const trayFrame = (frame, scale) =>
  png(16 * scale, (x, y) => {
    const distance = clock(x / scale - 8, y / scale - 8, (frame - 1) / FRAME_COUNT);
    return [...TRAY_BLUE, Math.round(255 * coverage(distance * scale))];
  });

const applicationIcon = (size) => {
  const unit = size / 24;
  return png(size, (x, y) => {
    const [fromCentreX, fromCentreY] = [x / unit - 12, y / unit - 12];
    const [cornerX, cornerY] = [Math.abs(fromCentreX) - 6, Math.abs(fromCentreY) - 6];
    const tile =
      Math.hypot(Math.max(cornerX, 0), Math.max(cornerY, 0)) +
      Math.min(Math.max(cornerX, cornerY), 0) -
      5;
    const white = coverage(clock(fromCentreX, fromCentreY, 0) * unit);
    const colour = BLUE.map((blue, index) => Math.round(blue + (WHITE[index] - blue) * white));
    return [...colour, Math.round(255 * coverage(tile * unit))];
  });
};

mkdirSync(`${ICONS}dark`, { recursive: true });
for (let frame = 1; frame <= FRAME_COUNT; frame += 1) {
  writeFileSync(`${ICONS}dark/tray-${frame}.png`, trayFrame(frame, 1));
  writeFileSync(`${ICONS}dark/tray-${frame}@2x.png`, trayFrame(frame, 2));
}
writeFileSync(`${ICONS}icon.png`, applicationIcon(512));

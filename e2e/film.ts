import { writeFile } from 'node:fs/promises';
import type { Page } from 'playwright-core';

type Frame = { data: Buffer; timestamp: number };

const STYLE = `
  body { display: grid; grid-template-columns: repeat(8, max-content); gap: 8px; width: max-content; margin: 0 }
  figure { margin: 0; font: 12px sans-serif }`;

/** Writes what a page shows while something happens as one strip, a picture for each frame that differs. */
export const film = async (page: Page, path: string, change: () => Promise<unknown>) => {
  const frames: Frame[] = [];
  await page.screencast.start({
    fps: 60,
    quality: 90,
    onFrame: ({ data, timestamp }) => {
      if (!frames.at(-1)?.data.equals(data)) frames.push({ data, timestamp });
    },
  });
  await change();
  await page.screencast.stop();

  const [first] = frames;
  const figures = frames.map(({ data, timestamp }) => {
    const time = Math.round(timestamp - (first?.timestamp ?? 0));
    const source = `data:image/jpeg;base64,${data.toString('base64')}`;
    return `<figure><img src="${source}"><figcaption>${time} ms</figcaption></figure>`;
  });
  const strip = await page.context().newPage();
  await strip.setContent(`<style>${STYLE}</style>${figures.join('')}`);
  await writeFile(path, await strip.locator('body').screenshot());
  await strip.close();
};

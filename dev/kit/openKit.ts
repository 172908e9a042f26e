import type { Page } from 'playwright-core';
import { PAGE_PATIENCE } from '../patience';

/** Whatever goes wrong in `page` or warns there; call it before the page opens. */
export const listenForComplaints = (page: Page, onComplaint: (complaint: string) => void) => {
  page.on('pageerror', (error) => onComplaint(String(error)));
  page.on('console', (message) => {
    if (/error|warning/.test(message.type())) onComplaint(message.text());
  });
};

/**
 * Shows the workbench that is served at `origin` in `page`, at an address such as
 * "?only=button#button", and waits until all of it is there.
 */
export const openKit = async (page: Page, origin: string, address: string) => {
  page.setDefaultTimeout(PAGE_PATIENCE);
  await page.goto(`${origin}/${address}`);
  await page.locator('main').waitFor();
  await page.locator('main:not(:has([aria-busy="true"]))').waitFor();
  await page.evaluate(() => document.fonts.ready.then(() => undefined));
};

/*
 * Walks through the add-task sheet without a mouse: open it, choose a project, try to start
 * without a task, and leave. Each step relies on where the one before it left the focus.
 */
import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'the keyboard alone opens, fills and closes it': async (page) => {
    const opener = page.getByRole('button', { name: 'Open' });
    const sheet = page.getByRole('dialog', { name: 'Add a task' });
    const focused = page.locator(':focus');
    const project = sheet.getByRole('combobox', { name: 'Project' });

    await opener.focus();
    await page.keyboard.press('Enter');
    await focused.and(project).waitFor();
    expect(await project.getAttribute('aria-expanded')).toBe('false');
    // Going back from the first field lands on the last button, so the focus goes round inside the
    // sheet.
    await page.keyboard.press('Shift+Tab');
    expect(await focused.textContent()).toBe('Cancel');
    await page.keyboard.press('Tab');

    await page.keyboard.type('brand');
    await page.keyboard.press('Enter');
    for (let stop = 0; stop < 3; stop++) await page.keyboard.press('Tab');
    expect(await focused.textContent()).toBe('Start timer');
    await page.keyboard.press('Enter');
    // The words aren't hidden by an open list.
    await sheet.getByText('Please select a task').click({ trial: true });
    await focused.and(sheet.getByRole('combobox', { name: 'Task' })).waitFor();

    // Closing must give the focus back to the button that opened the sheet.
    await page.keyboard.press('Escape');
    await focused.and(opener).waitFor();
  },
} satisfies Checks;

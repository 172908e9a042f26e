import type { SignInNote } from '../signInNote';

const note: SignInNote = await (await fetch('/sign-in-note.json')).json();

const table = document.querySelector<HTMLTableElement>('#sign-in-note table');
for (const { email, description } of note.people) {
  const row = table?.insertRow();
  if (row) [row.insertCell().textContent, row.insertCell().textContent] = [email, description];
}
const password = document.querySelector('#sign-in-note b');
if (password) password.textContent = note.password;

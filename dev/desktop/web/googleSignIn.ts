import type { SignInNote } from '../signInNote';

const { people }: SignInNote = await (await fetch('/sign-in-note.json')).json();
const asked = new URLSearchParams(location.search);

/** The program's answer sends the browser on to the public site, which isn't there. */
const signInAs = async (email: string) => {
  const answer = new URLSearchParams({ state: asked.get('state') ?? '', code: email });
  await fetch(`${asked.get('redirect_uri')}?${answer}`, { redirect: 'manual' }).catch(() => null);
  window.close();
};

for (const { email } of people) {
  const button = document.createElement('button');
  button.textContent = email;
  button.onclick = () => signInAs(email);
  document.querySelector('#accounts')?.append(button);
}

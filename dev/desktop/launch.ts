import { mkdirSync } from 'node:fs';
import Module, { createRequire } from 'node:module';
import { app } from './electron/app';
import { electron } from './electron/electron';
import { takeInstanceLock } from './instanceLock';
import { mainFile, port, userDataFolder } from './launchOptions';
import { serveDesk } from './server';

const requireFromProgram = createRequire(mainFile);

/** The program's own `require('electron')` finds this module in place of the package. */
const answerElectron = () => {
  const path = requireFromProgram.resolve('electron');
  const answer = new Module(path);
  answer.exports = electron;
  answer.loaded = true;
  requireFromProgram.cache[path] = answer;
};

Object.assign(process, { defaultApp: true });
mkdirSync(userDataFolder, { recursive: true });
app.hasInstanceLock = await takeInstanceLock(userDataFolder, () =>
  app.emit('second-instance', {}, []),
);
answerElectron();
requireFromProgram(mainFile);
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => app.quit());
if (app.hasInstanceLock) {
  console.log(`Open ${await serveDesk(port)} and click the clock in its menu bar.`);
}
app.emit('ready');

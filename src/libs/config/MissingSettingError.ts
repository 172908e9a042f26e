/** Of an outside service that this build has no address for: it stays unused, and nothing is wrong. */
export class MissingSettingError extends Error {
  constructor(setting: string) {
    super(`This build has no setting "${setting}"`);
  }
}

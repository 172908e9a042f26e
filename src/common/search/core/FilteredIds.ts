/**
 * The ids of the records that pass. The schedule asks for the few that it shows, so each is tested
 * when it is asked for, and all together only for whoever lists them.
 */
export class FilteredIds implements ReadonlySet<string> {
  private all: ReadonlySet<string> | undefined;

  constructor(
    private readonly isMember: (id: string) => boolean,
    private readonly findAll: () => ReadonlySet<string>,
  ) {}

  private getAll() {
    this.all ??= this.findAll();
    return this.all;
  }

  has(id: string) {
    return this.all ? this.all.has(id) : this.isMember(id);
  }

  get size() {
    return this.getAll().size;
  }

  forEach(callback: (id: string, sameId: string, set: ReadonlySet<string>) => void) {
    for (const id of this) callback(id, id, this);
  }

  keys() {
    return this.getAll().keys();
  }

  values() {
    return this.getAll().values();
  }

  entries() {
    return this.getAll().entries();
  }

  [Symbol.iterator]() {
    return this.values();
  }
}

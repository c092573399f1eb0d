/** A monitoring library that is loaded when its settings are there, and not before. */
export class DeferredLibrary<Library> {
  private started?: Promise<Library | undefined>;

  constructor(private readonly load: () => Promise<Library>) {}

  start(init: (library: Library) => unknown): void {
    const loadAndInit = async () => {
      const library = await this.load();
      await init(library);
      return library;
    };
    this.started = loadAndInit().catch(warn);
  }

  /** Runs the task after the start; without a start it is dropped. The app never waits for it. */
  use(task: (library: Library) => unknown): void {
    this.started?.then((library) => library && task(library)).catch(warn);
  }
}

const warn = (error: unknown): undefined => {
  console.warn('Monitoring failed.', error);
};

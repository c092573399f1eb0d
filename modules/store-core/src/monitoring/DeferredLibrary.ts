/** Lazy-loads a monitoring SDK, so that it costs nothing until the host has configured it. */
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

  /** Runs the task once the SDK is initialized. A no-op if `start` has not been called. */
  use(task: (library: Library) => unknown): void {
    this.started?.then((library) => library && task(library)).catch(warn);
  }
}

/** Not `reportError`: a failing SDK would report its own failure in a loop. */
const warn = (error: unknown): undefined => {
  console.warn('Monitoring failed.', error);
};

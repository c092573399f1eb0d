import { arrayOrEmpty, createSerialQueue, type UserStorageManager } from 'lumtor-store-core';
import { defer, type Observable } from 'rxjs';
import * as v from 'valibot';
import { ProfileMenuHighlight } from './ProfileMenuRepositoryImpl';

/** Remembers on the device which menu highlights the customer has opened. */
export class HighlightMemoryRepositoryImpl {
  static readonly ASYNC_STORAGE_KEY = 'HighlightMemoryRepository';

  /** Storing reads the list first, so two calls must not overlap. */
  private readonly enqueue = createSerialQueue();

  constructor(
    private readonly storageManager: Pick<UserStorageManager, 'retrieveObject' | 'storeObject'>,
  ) {}

  getReadItems(): Observable<ProfileMenuHighlight[]> {
    return defer(() => this.enqueue(() => this.read()));
  }

  /** Emits the new list. */
  setItemAsRead(highlight: ProfileMenuHighlight): Observable<ProfileMenuHighlight[]> {
    return defer(() => this.enqueue(() => this.append(highlight)));
  }

  private async append(highlight: ProfileMenuHighlight) {
    const others = (await this.read()).filter(
      ({ targetedContentId }) => targetedContentId !== highlight.targetedContentId,
    );
    const items = [...others, highlight];
    await this.storageManager.storeObject(items, HighlightMemoryRepositoryImpl.ASYNC_STORAGE_KEY);
    return items;
  }

  /** An unreadable list counts as empty: it must not keep the menu from loading. */
  private async read() {
    const stored = await this.storageManager
      .retrieveObject(HighlightMemoryRepositoryImpl.ASYNC_STORAGE_KEY)
      .catch(() => undefined);
    return v.parse(arrayOrEmpty(ProfileMenuHighlight), stored);
  }
}

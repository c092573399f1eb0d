/*
 * Gathers the repositories of the profile in one lazily created instance. Those that talk to a
 * service are built through the core provider, which supplies their clients, and the user
 * repository is the core's own. The others are constructed here directly.
 */
import {
  AccountSwitchingRepositoryImpl,
  RepositoryProviderImpl,
  UserStorageManager,
} from 'lumtor-store-core';
import { ImagePickerRepositoryImpl, PermissionRepositoryImpl } from 'lumtor-store-platform';
import { ParcelRepositoryImpl } from './parcel/ParcelRepositoryImpl';
import { HighlightMemoryRepositoryImpl } from './profileMenu/HighlightMemoryRepositoryImpl';
import { ProfileMenuRepositoryImpl } from './profileMenu/ProfileMenuRepositoryImpl';
import { ImageServiceRepositoryImpl } from './profilePicture/ImageServiceRepositoryImpl';

export class ProfileRepositoryProviderImpl {
  private static instance?: ProfileRepositoryProviderImpl;

  static getInstance(): ProfileRepositoryProviderImpl {
    // The first call constructs the provider and with it all its repositories; later calls return
    // the same one.
    ProfileRepositoryProviderImpl.instance ??= new ProfileRepositoryProviderImpl();
    return ProfileRepositoryProviderImpl.instance;
  }

  /**
   * Declared before the repositories because their initialisers use it, and fields are initialised
   * from top to bottom.
   */
  private readonly core = RepositoryProviderImpl.getInstance();

  readonly userRepository = this.core.userRepository;
  readonly parcelRepository = this.core.createRepository(
    (client) => new ParcelRepositoryImpl(client),
  );
  readonly profileMenuRepository = this.core.createRepository(
    (client) => new ProfileMenuRepositoryImpl(client),
  );
  /**
   * Takes the second client, meant for uploads, where the other two factories use the first.
   */
  readonly imageServiceRepository = this.core.createRepository(
    (_client, uploadClient) => new ImageServiceRepositoryImpl(uploadClient),
  );
  readonly imagePickerRepository = new ImagePickerRepositoryImpl();
  readonly permissionRepository = new PermissionRepositoryImpl();
  readonly highlightMemoryRepository = new HighlightMemoryRepositoryImpl(new UserStorageManager());
  readonly accountSwitchingRepository = new AccountSwitchingRepositoryImpl();
}

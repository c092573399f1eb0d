import axios from 'axios';
import { LocaleManager } from '../locale';
import {
  AuthenticationInterceptor,
  BodyInterceptor,
  BridgeHeadersInterceptor,
  ErrorInterceptor,
  HeadersInterceptor,
  type NetworkClient,
  NetworkClientImpl,
} from '../rest';
import { SessionManager } from '../session';
import { CSContactInformationRepositoryImpl } from '../supportContacts';
import { UserRepositoryImpl } from '../user';
import { AsyncZMLRepository } from './AsyncZMLRepository';
import { ConsentRequestRepositoryImpl } from './ConsentRequestRepositoryImpl';
import {
  type FileUploadClient,
  FileUploadClientImpl,
  getHeadersFromInterceptors,
} from './FileUploadClientImpl';

type RepositoryFactory<Repository> = (
  networkClient: NetworkClient,
  fileUploadClient: FileUploadClient,
  publicNetworkClient: NetworkClient,
) => Repository;

/** Owns the HTTP clients and creates repositories from them. */
export class RepositoryProviderImpl {
  private static instance?: RepositoryProviderImpl;

  static getInstance(): RepositoryProviderImpl {
    RepositoryProviderImpl.instance ??= new RepositoryProviderImpl();
    return RepositoryProviderImpl.instance;
  }

  readonly networkClient: NetworkClient;
  /** For endpoints that need no sign-in. */
  readonly publicNetworkClient: NetworkClient;
  readonly fileUploadClient: FileUploadClient;

  readonly csContactInformationRepository: CSContactInformationRepositoryImpl;
  readonly userRepository: UserRepositoryImpl;
  readonly asyncZMLRepository: AsyncZMLRepository;
  readonly consentRequestRepository: ConsentRequestRepositoryImpl;

  private constructor() {
    const sessions = SessionManager.getInstance();
    const locales = LocaleManager.getInstance();
    const authentication = new AuthenticationInterceptor(sessions);
    const deviceHeaders = new HeadersInterceptor(locales, sessions);
    // axios runs request interceptors last to first, response interceptors first to last.
    const forRequests = [authentication, new BodyInterceptor(), deviceHeaders];
    const forResponses = [new ErrorInterceptor(), new BridgeHeadersInterceptor()];
    const clientFor = (apiPath: string) =>
      new NetworkClientImpl(axios.create(), sessions, forRequests, forResponses, { apiPath });

    this.networkClient = clientFor('api');
    this.publicNetworkClient = clientFor('public-api');
    this.fileUploadClient = new FileUploadClientImpl({
      sessionManager: sessions,
      getHeaders: getHeadersFromInterceptors([authentication, deviceHeaders]),
    });

    this.csContactInformationRepository = this.createRepository(
      (client, _upload, publicClient) =>
        new CSContactInformationRepositoryImpl(client, publicClient),
    );
    this.userRepository = this.createRepository(
      (client, _upload, publicClient) =>
        new UserRepositoryImpl(client, publicClient, sessions.getDeviceSession),
    );
    this.asyncZMLRepository = this.createRepository((client) => new AsyncZMLRepository(client));
    this.consentRequestRepository = this.createRepository(
      (client, _upload, publicClient) => new ConsentRequestRepositoryImpl(client, publicClient),
    );
  }

  createRepository<Repository>(factory: RepositoryFactory<Repository>): Repository {
    return factory(this.networkClient, this.fileUploadClient, this.publicNetworkClient);
  }
}

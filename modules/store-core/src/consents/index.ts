export {
  type ConsentDeclaration,
  type ConsentRequest,
  type ConsentRequestRepository,
  ConsentRequestRepositoryImpl,
  type PublicConsentRequest,
} from './ConsentRequestRepositoryImpl';

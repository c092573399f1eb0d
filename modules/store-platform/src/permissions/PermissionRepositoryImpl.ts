import { from, type Observable } from 'rxjs';
import {
  IOSPermissions,
  type Permission,
  type PermissionResult,
  RejectReason,
  RequestPermissionError,
  SharedPermissions,
} from './permissions';
import { systemPermissions } from './systemPermissions';

const rejectReasons: Partial<Record<PermissionResult, RejectReason>> = {
  denied: RejectReason.Denied,
  limited: RejectReason.Limited,
  unavailable: RejectReason.Unavailable,
};

const isKnown = (permission: unknown) =>
  permission === SharedPermissions.Camera || permission === IOSPermissions.Photos;

const requestAll = async (permissions: readonly Permission[]): Promise<void> => {
  const results: PermissionResult[] = [];
  // The system shows one prompt at a time.
  for (const permission of permissions) results.push(await systemPermissions.request(permission));
  const refusal = results.find((result) => result !== 'granted');
  if (refusal) throw new RequestPermissionError(rejectReasons[refusal] ?? RejectReason.Blocked);
};

/** The caller need not subscribe, so a rejection must not count as unhandled. */
const fromStarted = <Value>(promise: Promise<Value>): Observable<Value> => {
  promise.catch(() => {});
  return from(promise);
};

/** Every method calls the system at once, not on subscription. */
export class PermissionRepositoryImpl {
  /** Emits when everything is granted, else fails with the first `RequestPermissionError`. */
  request(permission: Permission | readonly Permission[]): Observable<void> {
    const permissions = [permission].flat();
    if (!permissions.every(isKnown)) throw 'Permission not handled by PermissionRepository';
    return fromStarted(requestAll(permissions));
  }

  /** Reads the current status without prompting. */
  isGranted(permission: Permission): Observable<boolean> {
    return fromStarted(systemPermissions.isGranted(permission));
  }

  openSettings(): Observable<void> {
    return fromStarted(systemPermissions.openSettings());
  }
}

export enum SharedPermissions {
  Camera = 'CAMERA',
}

export enum IOSPermissions {
  Photos = 'PHOTOS',
}

export type Permission = SharedPermissions | IOSPermissions;

export type PermissionResult = 'granted' | 'denied' | 'blocked' | 'limited' | 'unavailable';

export interface SystemPermissions {
  /** Reads the current status without prompting. */
  isGranted(permission: Permission): Promise<boolean>;
  request(permission: Permission): Promise<PermissionResult>;
  openSettings(): Promise<void>;
}

export enum RejectReason {
  /** The system will not prompt again. */
  Blocked = 0,
  /** The system may prompt again. */
  Denied = 1,
  /** Only partial access, such as a selection of photos. */
  Limited = 2,
  /** The device lacks the feature. */
  Unavailable = 3,
}

export class RequestPermissionError extends Error {
  readonly reason: RejectReason;

  constructor(reason: RejectReason) {
    super();
    this.name = 'RequestPermissionError';
    this.reason = reason;
  }
}

export const isRequestPermissionError = (error: unknown): error is RequestPermissionError =>
  error instanceof RequestPermissionError;

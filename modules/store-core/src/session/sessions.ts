export interface DeviceSession {
  apiVersion: string;
  appBuild: string;
  appVersion: string;
  /** "3000" marks an Android host. */
  clientId: string;
  deviceId: string;
  deviceModel: string;
}

export interface NetworkSession {
  baseUrl: string;
  token?: string;
  openConsentTopic?: string;
  lumtorMetaInfo?: string;
}

export interface UserSession {
  userId: string;
  featureFlags: string[];
}

/** Configures error monitoring; a tool without its settings stays off. */
export interface EnvironmentSession {
  environment?: string;
  sentryDsn?: string;
  datadogApplicationId?: string;
  datadogClientToken?: string;
  /** Such as "EU1". */
  datadogSite?: string;
}

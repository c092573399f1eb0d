import type { DeviceSession, NetworkSession } from 'lumtor-store-core';

export interface TrackerSettings {
  appId: string;
  endpoint: string;
}

const ANDROID_CLIENT_ID = '3000';
const scheme = /^https?:\/\//;
/** Only a service on this machine may do without HTTPS. */
const plainLoopback = /^http:\/\/(localhost|127\.\d+\.\d+\.\d+|\[::1\])(?=[:/]|$)/;

export const trackerSettings = (
  { baseUrl }: NetworkSession,
  { appBuild, appVersion, clientId }: DeviceSession,
): TrackerSettings => ({
  appId: [clientId === ANDROID_CLIENT_ID ? 'android' : 'ios', appVersion, appBuild].join('-'),
  endpoint: `${plainLoopback.test(baseUrl) ? 'http' : 'https'}://${baseUrl.replace(scheme, '')}/analytics`,
});

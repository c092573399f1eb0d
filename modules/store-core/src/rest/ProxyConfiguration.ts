/**
 * Describes a proxy server, with credentials kept only for the types that use them here.
 */
export enum ProxyType {
  HTTP = 'http',
  HTTPS = 'https',
  SOCKS = 'socks',
}

export class ProxyConfiguration {
  readonly username?: string;
  readonly password?: string;

  constructor(
    readonly type: ProxyType,
    readonly address: string,
    readonly port: number,
    username?: string,
    password?: string,
  ) {
    // An empty username or password counts as missing, and then neither is stored.
    if (type === ProxyType.SOCKS || !username || !password) return;
    this.username = username;
    this.password = password;
  }
}

import { useSyncExternalStore } from 'react';

/**
 * Process-wide content, such as the toast, that any root can display. Each root mounts a host
 * component. The host that was mounted last renders the content; when it unmounts, the previous
 * one takes over.
 */
export class Portal<Content, Host extends object = object> {
  private readonly hosts: Host[] = [];
  private readonly listeners = new Set<() => void>();
  private readonly renderers = new Set<Host>();
  private current?: Content;
  /** The host that rendered the current content first. */
  private owner?: Host;

  get content(): Content | undefined {
    return this.current;
  }

  get activeHost(): Host | undefined {
    return this.hosts.at(-1);
  }

  /** The mounted hosts that have rendered content since the portal was last empty. */
  get renderedBy(): readonly Host[] {
    return [...this.renderers];
  }

  /** Replaces the content. The active host, or else the next one to mount, becomes its owner. */
  show(content: Content | undefined): void {
    this.owner = undefined;
    if (content === undefined) this.renderers.clear();
    this.update(content);
  }

  /** Changes the content and keeps its owner. */
  update(content: Content | undefined): void {
    this.current = content;
    this.notify();
  }

  addHost(host: Host): void {
    this.hosts.push(host);
    this.notify();
  }

  /** Returns whether the host owned the current content. */
  removeHost(host: Host): boolean {
    const wasOwner = this.owner === host;
    this.hosts.splice(this.hosts.indexOf(host), 1);
    this.renderers.delete(host);
    this.notify();
    return wasOwner;
  }

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  private notify() {
    const host = this.activeHost;
    if (host && this.current !== undefined) {
      this.owner ??= host;
      this.renderers.add(host);
    }
    for (const listener of this.listeners) listener();
  }
}

/** The content that `host` should render: undefined unless it is the active host. */
export const usePortalContent = <Content, Host extends object>(
  portal: Portal<Content, Host>,
  host: Host,
): Content | undefined =>
  useSyncExternalStore(portal.subscribe, () =>
    portal.activeHost === host ? portal.content : undefined,
  );

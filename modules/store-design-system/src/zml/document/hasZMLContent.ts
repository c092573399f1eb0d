import { isRecord, type ZMLRoot } from 'lumtor-store-core';
import { isComponent } from '../../zmlMappers';
import { isSupportedVersion } from './isSupportedVersion';

const containers = new Set<unknown>(['CONTAINER', 'STACK']);

/**
 * False for a document that is certain to render nothing but empty containers: its version is not
 * supported, or every path from its root ends in a malformed or unknown component.
 */
export const hasZMLContent = ({ component, zmlVersion }: ZMLRoot): boolean => {
  if (!isSupportedVersion(zmlVersion)) return false;
  const pending: unknown[] = [component];
  for (const model of pending) {
    if (!isRecord(model)) continue;
    if (isComponent(model) && !containers.has(model.type)) return true;
    const { child, children, content, footer } = model as Record<string, unknown>;
    pending.push(child, content, footer);
    if (model.type === 'STACK' && Array.isArray(children)) pending.push(...children);
  }
  return false;
};

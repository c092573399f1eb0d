import { type CodegenTypes, type TurboModule, TurboModuleRegistry } from 'react-native';

/** Codegen spec of the Turbo Module that the host implements; see docs/embedding.md. */
export interface Spec extends TurboModule {
  /** Sends one JSON-encoded `BridgeMessage` to the host. */
  post(message: string): void;
  /** Emits one JSON-encoded `BridgeMessage` from the host. */
  readonly onMessage: CodegenTypes.EventEmitter<string>;
}

export default TurboModuleRegistry.getEnforcing<Spec>('LumtorMessageBridge');

export { clientGrammar, mathGrammar } from './grammar';
export { createInterpreter, type ResolveName } from './interpreter';
export { exposeFunction, readOnly, withThrowingCallbacks } from './values';

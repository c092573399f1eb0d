export { clientGrammar, mathGrammar } from './grammar';
export { createInterpreter, type ResolveName } from './interpreter';
export { createPageBudget } from './limits';
export { exposeFunction, readOnly, withThrowingCallbacks } from './values';

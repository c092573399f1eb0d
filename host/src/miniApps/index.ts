// One line per mini-app.
export { basket } from './basket';
export { campaign } from './campaign';
export { core } from './core';
export { delivery } from './delivery';
export { designSystem } from './designSystem';
export { entry } from './entry';
export { onboarding } from './onboarding';
export { overlay } from './overlay';
export { payments } from './payments';
export { profile } from './profile';
export { shopping } from './shopping';
export { wallet } from './wallet';

import { md5 } from 'js-md5';

/** The form in which the service expects a password. */
export const generateSecret = (password: string): string => md5(password);

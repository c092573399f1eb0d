/*
 * Opens the page as soon as this module is loaded.
 */
import { openPage } from './openPage';

openPage();

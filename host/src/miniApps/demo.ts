import type { MiniApp } from '../MiniApp';

/** The browser-only roots in entry/demo. They fill tabs until the real mini-apps take over. */
export const demo: MiniApp = {
  title: 'Demo',
  launches: [{ root: 'Demo.Profile', title: 'Demo profile', tab: 'profile', props: {} }],
};

import * as v from 'valibot';
import { JsonObject, maybe, maybeNumber, maybeString, nonEmptyString } from '../bridge';
import type { MiniApp } from '../MiniApp';
import { openServerPage } from './shopping';

const name = 'VezoveZezudDesignSystemMiniApp';
export const snackbarRoot = `${name}.Snackbar`;

const buttonDocument = {
  zmlVersion: '0.9.0',
  component: {
    type: 'CONTAINER',
    padding: { bottom: 16, left: 16, right: 16, top: 16 },
    child: {
      type: 'FILLED_BUTTON',
      markdown: '#(WHITE)Choose a **delivery time**#(WHITE)',
      onPress: { actionType: 'OPEN', target: 'delivery-slots' },
    },
  },
};

const Close = v.object({ viewId: maybeString, target: maybeString });
const OpenPage = v.object({ pageId: nonEmptyString, params: maybe(JsonObject) });
const Toast = v.object({ message: nonEmptyString, duration: maybeNumber });

export const designSystem: MiniApp = {
  title: 'Design system',
  launches: [
    {
      root: `${name}.ZMLView`,
      title: 'Markup document',
      props: { viewId: 'markup', sizeFlexibility: 2, zml: buttonDocument },
    },
    {
      root: `${name}.AsyncZMLView`,
      title: 'Markup document from the service',
      props: { viewId: 'markup', sizeFlexibility: 2, urlPath: 'documents/tile-wall' },
    },
    {
      root: snackbarRoot,
      title: 'Snackbar',
      props: { viewId: 'snackbar', message: 'Hello', isVisible: true, pageId: 'home' },
      open: (host) => host.showSnackbar({ message: 'Hello', pageId: 'home' }),
    },
  ],

  connect(host) {
    const api = host.api('designsystemapi');
    api.on('close', Close, ({ viewId, target }) => {
      host.closeView(viewId);
      host.openLink(target);
    });
    api.on('openTarget', v.object({ target: maybeString }), ({ target }) => host.openLink(target));
    api.on('openLumtorPage', OpenPage, ({ pageId, params }) =>
      openServerPage(host, pageId, params),
    );
    api.on('showToast', Toast, ({ message, duration }) => host.showToast(message, duration));
  },
};

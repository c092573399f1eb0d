const { withSentryFeedbackResolver, withSentryResolver } = require('@sentry/react-native/metro');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2', 'wasm');
config.transformer.assetPlugins.push(require.resolve('./scripts/svgPlugin.cjs'));
// redux-observable imports 'rxjs/operators', which resolves to a second, CommonJS copy of RxJS.
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name === 'rxjs/operators' ? 'rxjs' : name, platform);
// A module is evaluated at its first use, so start-up does not load the screens. The browser's
// development build does without: Expo's error overlay copies its styles before their first use.
config.transformer.getTransformOptions = async (_entryPoints, { dev, platform }) => ({
  transform: { experimentalImportSupport: true, inlineRequires: !(dev && platform === 'web') },
});

// Both leave Sentry's browser-only replay and feedback widgets out of the phone bundles.
module.exports = withSentryFeedbackResolver(withSentryResolver(config));

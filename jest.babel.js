// Lazy imports, like Metro's inline requires: a suite loads only the modules that it uses.
// Testing Library stays eager because it registers its matchers and cleanup when imported.
module.exports = {
  presets: [
    ['babel-preset-expo', { lazyImports: (name) => !/^@(testing-library|babel)/.test(name) }],
  ],
};

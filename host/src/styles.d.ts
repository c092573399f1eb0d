/**
 * Gives imports of styles, fonts and pictures a type: class names by key, or a URL.
 */
declare module '*.module.css' {
  const classNames: Record<string, string>;
  export default classNames;
}

declare module '*.woff2' {
  const url: string;
  export default url;
}

declare module '*.global.css';

declare module '*.svg' {
  const url: string;
  export default url;
}

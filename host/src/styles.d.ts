declare module '*.module.css' {
  const classNames: Record<string, string>;
  export default classNames;
}

declare module '*.woff2' {
  const address: string;
  export default address;
}

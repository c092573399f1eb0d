declare module '*.module.css' {
  const classNames: Record<string, string>;
  export default classNames;
}

declare module '*.ttf' {
  const address: string;
  export default address;
}

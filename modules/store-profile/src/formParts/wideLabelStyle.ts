/** Paper derives a label's width from the input's, less a wide padding that this wins back. */
export const wideLabelStyle = { marginRight: -6 };

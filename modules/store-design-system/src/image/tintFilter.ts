const filters = new Map<string, string>();

/** The CSS filter that dips a picture into a colour; all pictures of one colour share it. */
export const tintFilter = (color: string): string => {
  let filter = filters.get(color);
  if (!filter) {
    const id = `image-tint-${filters.size + 1}`;
    const holder = document.createElement('div');
    holder.innerHTML = `<svg width="0" height="0" style="position:absolute" aria-hidden="true">
      <filter id="${id}" color-interpolation-filters="sRGB">
        <feFlood /><feComposite in2="SourceAlpha" operator="in" />
      </filter>
    </svg>`;
    // Not as text: colours come from documents.
    holder.querySelector('feFlood')?.setAttribute('flood-color', color);
    document.body.append(holder);
    filter = `url(#${id})`;
    filters.set(color, filter);
  }
  return filter;
};

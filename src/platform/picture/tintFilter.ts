const NAME = 'http://www.w3.org/2000/svg';
const made = new Map<string, string>();

/** A filter that turns whatever a picture shows into one colour. Unlike a mask it works on any host's pictures. */
export function tintFilter(colour: string): string {
  let filter = made.get(colour);
  if (!filter) {
    const id = `tint-${made.size}`;
    const drawing = document.createElementNS(NAME, 'svg');
    drawing.setAttribute('style', 'position:absolute;width:0;height:0');
    drawing.innerHTML = `<filter id="${id}" color-interpolation-filters="sRGB"><feFlood/><feComposite in2="SourceAlpha" operator="in"/></filter>`;
    drawing.querySelector('feFlood')!.setAttribute('flood-color', colour);
    document.body.append(drawing);
    filter = `url(#${id})`;
    made.set(colour, filter);
  }
  return filter;
}

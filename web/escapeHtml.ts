const ENTITIES = new Map(Object.entries({ '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' }));

/**
 * The text as it may stand in an element or an attribute of a page. Records come from elsewhere: one that holds
 * something else in a text's place must not cost the visitor the page.
 */
export const escapeHtml = (text: unknown) =>
  (typeof text === 'object' ? '' : String(text)).replace(/[&<>"']/g, (character) => ENTITIES.get(character)!);

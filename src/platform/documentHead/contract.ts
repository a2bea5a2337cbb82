export interface MetaTag {
  kind: 'name' | 'property';
  name: string;
  /** A tag with none is taken out. */
  content: string | undefined;
}

export interface DocumentHead {
  /** What search engines and link previews read of the page. It replaces what the tags said before. */
  setMeta(tags: readonly MetaTag[]): void;
}

export interface MetaTag {
  kind: 'name' | 'property';
  name: string;
  /** A tag with none is taken out. */
  content: string | undefined;
}

export interface DocumentHead {
  /**
   * What search engines and link previews read of the page. It replaces what the tags said before, and takes out the link
   * that the page came with for another title than that of `titleId`: browsers share it in the address's place.
   */
  setMeta(tags: readonly MetaTag[], titleId?: string): void;
}

/** A language, switcher or city that a viewer can pick. */
export interface ChoiceRecord {
  _id: string;
  name: string;
  thumbnail?: string;
  selectedThumbnail?: string;
}

export interface CastRecord {
  _id: string;
  name: string;
  image?: string;
  about?: string;
  designation?: string;
}

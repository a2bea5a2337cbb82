/** The body of nearly every reply. A refusal may come with HTTP 200 and `status.code` 400. */
export interface ResponseEnvelope<Data = unknown> {
  status: { code: number; message: string };
  data: Data;
  /** Some lists tell how many entries there are in all. */
  count?: number;
}

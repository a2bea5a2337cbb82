/** What a client hands back for a reply outside HTTP 200–299: `data` is the whole error body. */
export interface FailedReply {
  status: number;
  statusText: string;
  data: unknown;
  headers: Record<string, string>;
}

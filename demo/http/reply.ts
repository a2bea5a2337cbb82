/** What a handler gives back when plain data in an envelope with code 200 is not the answer. */
export class Reply {
  constructor(
    readonly httpStatus: number,
    readonly body: unknown,
    /** Of a body that goes out as the text that it is, and not as JSON. */
    readonly type?: string,
  ) {}
}

function envelope(code: number, message: string, data: unknown = null): unknown {
  return { status: { code, message }, data };
}

/** Data with a success code of its own, such as 201. */
export function done(code: number, data: unknown): Reply {
  return new Reply(200, envelope(code, 'OK', data));
}

/** A body without the envelope, as some services speak. */
export function bare(body: unknown): Reply {
  return new Reply(200, body);
}

/** A list together with the number of all its entries. */
export function counted(data: unknown[], count: number): Reply {
  return new Reply(200, { status: { code: 200, message: 'OK' }, data, count });
}

/** A refusal that belongs to the business: the HTTP exchange itself went well. */
export function refused(message: string, data: unknown = null): Reply {
  return new Reply(200, envelope(400, message, data));
}

/** A request that failed. Throw it from wherever that is found out. */
export class RequestError extends Error {
  constructor(
    readonly httpStatus: number,
    message: string,
  ) {
    super(message);
  }

  get reply(): Reply {
    return new Reply(this.httpStatus, envelope(this.httpStatus, this.message));
  }
}

export function notFound(what = 'Not found'): RequestError {
  return new RequestError(404, what);
}

/** The record, or a failed request when there is none. */
export function found<Found>(record: Found | undefined | null): Found {
  if (record === undefined || record === null) throw notFound();
  return record;
}

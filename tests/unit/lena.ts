/** Whom tests sign in, and what the back end is asked on the way. */
export const lena = { _id: 'lena', username: 'lena@example.com', status: 1, verified: true, token: 'hers' };
export const ACCOUNT = { 'GET ott/users/lena': lena, 'PUT ott/users/lena/platforms': true };
export const LOGIN = 'POST ott/users/login';
export const CODE = 'POST ott/users/v2/auth';
export const PROOF = 'POST ott/users/lena/verifyOtp';
export const RESET = 'POST ott/users/resetPswd';

export const refusal = (code: number, message: string) => () => Response.json({ status: { code, message } }, { status: code });

/** A wrong password in the form's own words. Any other reason, such as a closed account, in those of the back end. */
export const refusalText = (reason: string, wrongPassword: string) => (/password|credential/i.test(reason) ? wrongPassword : reason);

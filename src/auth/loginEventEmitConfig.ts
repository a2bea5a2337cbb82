/** News about the session, as `eventBus` names them. */
export const loginEventEmitConfig = {
  LOGIN: 'LOGIN',
  LOGOUT: 'LOGOUT',
  PAYMENTLOGIN: 'PAYMENTLOGIN',
} as const;

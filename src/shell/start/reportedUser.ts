import { errorReports } from '../../platform/errorReports';
import { storedUser } from '../../services/store/session';

/** Names the signed-in user to the error reports, or nobody. */
export async function nameReportedUser() {
  const user = await storedUser();
  errorReports.setUser(
    user
      ? { username: user.username || 'anonymous', userId: user._id, emailOrMobile: user.email || user.mobile, appId: user.appId }
      : undefined,
  );
  errorReports.setTag('environment', 'prod');
}

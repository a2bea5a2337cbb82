import { errorReports } from '../../platform/errorReports';
import { storedUser } from '../../services/store/session';

/** Names the signed-in user to the error reports. */
export async function nameReportedUser() {
  const user = await storedUser();
  if (user) {
    errorReports.setUser({
      username: user.username || 'anonymous',
      userId: user._id,
      emailOrMobile: user.email || user.mobile,
      appId: user.appId,
    });
  }
  errorReports.setTag('environment', 'prod');
}

/*
 * Signs an upload by file name and content type and returns both resulting addresses, made
 * absolute with the origin of the call. Without a signed-in user, only image types get that far.
 */
import { refused } from '../http/reply';
import type { Routes } from '../http/router';

export const fileUpload: Routes = {
  'POST file-upload/gcpStorageSignedURL fileName contentType': (call) => {
    const contentType = call.text('contentType');
    // A would-be partner sends a logo before having an account.
    if (!contentType.startsWith('image/') && !call.library.viewer.user) return refused('Sign in first');
    const { signedUrl, fileUrl } = call.files.sign(call.text('fileName'), contentType);
    return { signedUrl: call.origin + signedUrl, fileUrl: call.origin + fileUrl };
  },
};

import { tellOtherTabs } from '../../core/data/client';
import type { UploadedVideo } from '../../services/clients/Drive';
import { SDKFactory } from '../../services/SDKFactory';

const drives = () => new SDKFactory().create('drives');

async function isListed({ videoUrl }: UploadedVideo): Promise<boolean> {
  const newest = await drives().getUserUploadedVideos();
  if (!newest) throw new Error('The uploads could not be read.');
  return newest.some((item) => (item.webhookResponse?.sourceUrl ?? item.videoUrl) === videoUrl);
}

/**
 * Makes the record of an uploaded film. After a try that failed, it may be there all the same, for only the answer was
 * lost: it is looked for before another is made.
 */
export async function createVideo(video: UploadedVideo, mayBeThere: boolean): Promise<void> {
  if (!mayBeThere || !(await isListed(video))) await drives().createVideo(video);
  tellOtherTabs();
}

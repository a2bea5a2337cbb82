import { SDK } from '../base/SDK';
import type { CreatorProfile } from '../records';

export class AdminUser extends SDK {
  constructor() {
    super('users');
  }

  getCreator = (id: string, page = 0, pageSize = 30) =>
    this.read<CreatorProfile>({ path: ['creator', id], query: { videos: true, page, pageSize } });
}

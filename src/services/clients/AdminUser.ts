import { SDK } from '../base/SDK';
import * as shape from '../shape/catalogue';

export class AdminUser extends SDK {
  constructor() {
    super('users');
  }

  getCreator = (id: string, page = 0, pageSize = 30) =>
    this.read({ path: ['creator', id], query: { videos: true, page, pageSize } }, shape.creator);
}

/** A comment of the first comments service. */
export interface CommentRecord {
  _id: string;
  message: string;
  username: string;
  userId: string;
  appId?: string;
  videoId: string;
  orgId?: string;
}

/** A comment of the paged comments service. */
export interface PagedComment {
  _id: string;
  userId: string;
  userName?: string;
  message: string;
  createdAt: string;
  /** The comment that this one answers. */
  parentID?: string;
}

export interface CommentPage {
  comments: PagedComment[];
  totalPages: number;
  totalComments: number;
}

/** What one user said about one item. */
export interface InteractionRecord {
  user: { _id: string; name?: string };
  interaction: {
    comment?: { _id: string; message: string };
    rating?: { rating: number };
    liked?: { liked: boolean };
  };
}

export interface LikeRecord {
  _id: string;
  videoId: string;
  userId: string;
  appId?: string;
  orgId?: string;
  liked: boolean;
  status: number;
}

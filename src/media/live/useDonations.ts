import { useEffect, useState } from 'react';
import { useIsSeen } from '../../core/data/useIsSeen';
import { useRecord } from '../../core/data/useRecord';
import type { DonationEntry } from '../../services/records';
import { SocketUtility } from '../../services/socket/SocketUtility';
import { donations } from '../queries';

/** What viewers give for a live stream, as it happens; nothing until it is known. */
export function useDonations(contentId: string | undefined): DonationEntry[] | undefined {
  const isSeen = useIsSeen();
  const { data, again } = useRecord(contentId ? donations(contentId) : undefined);

  useEffect(() => {
    if (!contentId || !isSeen) return;
    const refresh = () => void again();
    const hear = (news: { contentId?: string } | undefined) => {
      if (news?.contentId === contentId) refresh();
    };
    SocketUtility.initializeSocket();
    SocketUtility.emit('join_live_stream_room', { contentId });
    SocketUtility.on('update_donations_request_received', hear);
    // What was given while the connection was lost has been told to nobody.
    SocketUtility.on('connect', refresh);
    return () => {
      SocketUtility.emit('leave_live_stream_room', { contentId });
      SocketUtility.removeListener('update_donations_request_received', hear);
      SocketUtility.removeListener('connect', refresh);
    };
  }, [contentId, isSeen, again]);

  // Nobody takes a donation back: an answer without any is a fault of the back end's.
  const [shown, setShown] = useState<DonationEntry[]>([]);
  if (data?.length && data !== shown) setShown(data);
  return data || shown.length ? shown : undefined;
}

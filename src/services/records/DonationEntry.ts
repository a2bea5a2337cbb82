/** One donation that an item has received. */
export interface DonationEntry {
  orderId: string;
  userName: string;
  amount: number;
}

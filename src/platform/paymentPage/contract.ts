import type { ReactNode } from 'react';

export interface PaymentPageProps {
  /** What the back end has made for the gateway: a page whose form sends itself there. */
  html: string;
  title: string;
  /** A page that the payment has come to has spoken: its address, as the device knows it. */
  onPage(address: string): void;
  onLoad(): void;
  onFail(): void;
}

/** A payment on a gateway's own pages, under their own addresses. It fills its parent. */
export type PaymentPageView = (props: PaymentPageProps) => ReactNode;

import type { ReactNode } from 'react';

export interface PaymentPageProps {
  /** The address of the gateway's page, or what the back end has made for it: a page whose form sends itself there. */
  page: { address: string } | { html: string };
  title: string;
  /** The payment has come to this address. A browser knows it only of pages that tell of themselves. */
  onPage(address: string): void;
  onLoad(): void;
  onFail(): void;
}

/** A payment on a gateway's own pages, under their own addresses. It fills its parent. */
export type PaymentPageView = (props: PaymentPageProps) => ReactNode;

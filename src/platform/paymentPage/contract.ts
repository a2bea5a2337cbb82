import type { ReactNode } from 'react';

export interface PaymentPageProps {
  /** The address of the gateway's page, or what the back end has made for it: a page whose form sends itself there. */
  page: { address: string } | { html: string };
  title: string;
  /**
   * The payment has come to another page. Browsers hear of it only from pages that say something, whatever that is, and know
   * no address on another host than the app's own.
   */
  onPage(address?: string): void;
  onLoad(): void;
  onFail(): void;
}

/** A payment on a gateway's own pages, under their own addresses. It fills its parent. */
export type PaymentPageView = (props: PaymentPageProps) => ReactNode;

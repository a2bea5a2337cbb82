/*
 * Lists the packages on offer and resolves pin codes to states. The packages are returned with the
 * id of the configured app, unless they bring one themselves.
 */
import { memberOf } from '../../src/base/memberOf';
import { notFound } from '../http/reply';
import type { Routes } from '../http/router';

export const packages: Routes = {
  'GET packages ?all ?source': ({ state, query }) => {
    const { configuration, packages } = state.records;
    // A copy is sorted because sort would reorder the records. Packages without an index count as
    // 0.
    const ordered = [...packages].sort((a, b) => (a.orderIndex ?? 0) - (b.orderIndex ?? 0));
    // The mere presence of source, even when empty, limits the list to status 1.
    const listed = query.has('source') ? ordered.filter(({ status }) => status === 1) : ordered;
    return listed.map((item) => ({ appId: configuration._id, ...item }));
  },
  'GET packages/universal-package': ({ state }) => state.records.packages.filter(({ contentAccessType }) => contentAccessType === 0),
  'GET packages/pincodes/:pin': ({ state, params }) => {
    const name = memberOf(state.records.pincodes, params.pin!);
    if (!name) throw notFound('Unknown pin code');
    return { state: name };
  },
};

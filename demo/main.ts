import { createServer } from 'node:http';
import { parseArgs } from 'node:util';
import { demoCode } from './accounts/accounts';
import { createDemo } from './server';

/** Starts the back end alone: `npx tsx demo/main.ts --port 4001`. Port 0 takes a free one. */
const { values } = parseArgs({ options: { port: { type: 'string', default: '4001' } } });

const demo = createDemo();
const server = createServer(async (request, response) => {
  if (!(await demo.handle(request, response))) response.writeHead(404).end();
});
demo.attachSocket(server);
server.listen(Number(values.port), () => {
  const address = server.address();
  const port = typeof address === 'object' ? address?.port : values.port;
  console.log(`The demo back end is ready at http://localhost:${port}/api/ (one-time code: ${demoCode})`);
});

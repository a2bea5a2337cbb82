import { createServer } from 'node:http';
import { parseArgs } from 'node:util';
import { demoCode } from './accounts/accounts';
import { large } from './large';
import { createDemo } from './server';
import { sparse } from './sparse';

/** Starts the back end alone: `npx tsx demo/main.ts --port 4001`. Port 0 takes a free one. */
const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '4001' },
    /** Opens the door for tests, through which anybody on this machine reads what viewers type. */
    control: { type: 'boolean', default: false },
    /** A customer who has set up next to nothing. */
    sparse: { type: 'boolean' },
    /** One whose catalogue has no end. */
    large: { type: 'boolean' },
  },
});

const demo = createDemo({ control: values.control, ...(values.sparse && sparse), ...(values.large && large) });
const server = createServer(async (request, response) => {
  // An app's page server names its own host here, which has none of the pictures.
  delete request.headers['x-forwarded-host'];
  if (!(await demo.handle(request, response))) response.writeHead(404).end();
});
demo.attachSocket(server);
server.listen(Number(values.port), () => {
  const address = server.address();
  const port = typeof address === 'object' ? address?.port : values.port;
  console.log(`The demo back end is ready at http://localhost:${port}/api/ (one-time code: ${demoCode})`);
});

/** Frames of the app show here what has no address: a customer's own page, an article. Only the app may write into it. */
export const emptyPage = `<!DOCTYPE html>
<title></title>
<script>
  addEventListener('message', ({ source, origin, data }) => {
    if (source !== parent || source === window || origin !== location.origin) return;
    document.open();
    document.write(data);
    document.close();
  });
</script>
`;

/** In the app's place while its configuration can't be had. It works without scripts and tries again by itself. */
export const sorryPage = (seconds: number) => `<!DOCTYPE html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <meta http-equiv="refresh" content="${seconds}" />
    <link rel="icon" href="data:," />
    <title>One moment</title>
    <style>
      body {
        display: flex; flex-direction: column; align-items: center; justify-content: center; gap: 16px;
        min-height: 100vh; box-sizing: border-box; margin: 0; padding: 24px;
        background: #000; color: #fff; font: 16px/1.5 system-ui, sans-serif; text-align: center;
      }
      h1 { margin: 0; font-size: 20px; text-wrap: balance; }
      p { margin: 0; max-width: 420px; opacity: 0.8; }
      a { margin-top: 8px; padding: 10px 28px; border: 1px solid #ffffff80; border-radius: 22px; color: #fff; font-weight: 600; text-decoration: none; }
    </style>
  </head>
  <body>
    <h1>This can not be reached right now.</h1>
    <p>It is tried again in a few seconds.</p>
    <a role="button" href="">Try again</a>
  </body>
</html>
`;

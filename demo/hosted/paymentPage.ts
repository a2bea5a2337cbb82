/** What the back end makes for a gateway with pages of its own: a form that sends itself there. */
export const paymentPage = (origin: string, key: string): string => `<!doctype html>
<html>
  <body onload="document.forms[0].submit()">
    <form method="post" action="${origin}/hosted/checkout"><input type="hidden" name="key" value="${key}" /></form>
  </body>
</html>`;

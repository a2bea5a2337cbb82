export interface PageLook {
  textColor: string;
  fontFamily: string;
  fontAddress: string;
}

/** A customer's page as a document of its own, in the theme's font and colour. */
export const pageDocument = (content: string, { textColor, fontFamily, fontAddress }: PageLook) => `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<base target="_blank">
<style>
  @font-face { font-family: "${fontFamily}"; src: url("${fontAddress}"); }
  body { margin: 0; font-family: "${fontFamily}", sans-serif; line-height: 1.5; }
  .page p { white-space: break-spaces; }
  .page, .page b, .page strong, .page span { color: ${textColor} !important; }
  .page { padding: 0 10px; overflow-wrap: break-word; }
  .page a { color: inherit; }
  .page img { max-width: 100%; height: auto; object-fit: contain; border-radius: 8px; }
</style>
</head>
<body><div class="page"> ${content} </div></body>
</html>`;

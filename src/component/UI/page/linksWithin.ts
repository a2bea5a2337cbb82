/**
 * For a document that the app writes: its links open other pages, but for those to a part of its own. Those scroll, without
 * a step in the browser's history that the way back would have to take first.
 */
export const linksWithin = `<script>
  document.querySelectorAll('a[href^="#"]').forEach(function (link) {
    link.onclick = function (event) {
      event.preventDefault();
      var name = decodeURIComponent(link.hash.slice(1));
      var part = document.getElementById(name) || document.getElementsByName(name)[0];
      if (part) part.scrollIntoView();
    };
  });
</script>`;

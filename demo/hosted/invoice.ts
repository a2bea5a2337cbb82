/**
 * Writes a one-page PDF by hand, with a title, a ruled line and one row per entry, labels in
 * Helvetica and values in its bold cut. The drawing commands are made first because their stream
 * must state its length. The objects are then joined in number order, since they refer to each
 * other by position, and the offset of each goes into the table at the end.
 */
interface InvoiceLine {
  label: string;
  value: string;
}

/** A one-page PDF. Its built-in font knows Latin letters only, so others become question marks. */
export function invoice(title: string, lines: InvoiceLine[]): Buffer {
  const plain = (text: string) =>
    text
      .normalize('NFD')
      .replace(/[\u0300-\u036f]/g, '')
      .replace(/[^\x20-\x7e]/g, '?')
      .replace(/[\\()]/g, '\\$&');
  const write = (font: string, size: number, x: number, y: number, text: string) =>
    `BT /${font} ${size} Tf ${x} ${y} Td (${plain(text)}) Tj ET`;
  const drawn = [
    write('B', 22, 56, 760, title),
    '0.8 G 56 742 m 539 742 l S',
    ...lines.flatMap(({ label, value }, index) => [
      write('R', 11, 56, 712 - index * 26, label),
      write('B', 11, 220, 712 - index * 26, value),
    ]),
  ].join('\n');

  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /R 5 0 R /B 6 0 R >> >> >>',
    `<< /Length ${drawn.length} >>\nstream\n${drawn}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica-Bold >>',
  ];
  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    // Offsets count characters, which equal bytes because only ASCII reaches the file. The first
    // object starts after the nine-character header, so its entry reads 0000000009.
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const end = file.length;
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}`;
  file += `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${end}\n%%EOF\n`;
  return Buffer.from(file, 'latin1');
}

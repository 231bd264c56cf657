/**
 * Turns lines of text into a complete PDF held in memory. The lines are cut into pages, each page
 * becomes a content stream, and the objects are then written one after another while their offsets
 * are noted for the table at the end.
 */
const LINES_ON_PAGE = 60;

/** The standard fonts of PDF have Latin letters only, so all others become question marks. */
const literal = (text: string): string =>
  text.replace(/[^\x20-\x7e]/g, '?').replace(/[\\()]/g, (character) => `\\${character}`);

function drawPage(lines: readonly string[]): string {
  const shown = lines.map((line) => `(${literal(line)}) Tj T*`).join('\n');
  return `BT /F 8 Tf 12 TL 40 790 Td\n${shown}\nET`;
}

/** Makes a PDF file of plain text lines, with as many pages as they need. */
export function makePdf(lines: readonly string[]): Buffer {
  const pages: string[] = [];
  // The test for 0 gives an empty list one blank page.
  for (let start = 0; start === 0 || start < lines.length; start += LINES_ON_PAGE) {
    pages.push(drawPage(lines.slice(start, start + LINES_ON_PAGE)));
  }
  const FIRST_PAGE = 4;
  // Each page takes two objects, itself and its content: page 0 has 4 and 5, page 1 has 6 and 7.
  const numberOf = (page: number): number => FIRST_PAGE + 2 * page;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, page) => `${numberOf(page)} 0 R`).join(' ')}] >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Courier >>',
    ...pages.flatMap((content, page) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Resources << /Font << /F 3 0 R >> >> /Contents ${numberOf(page) + 1} 0 R >>`,
      `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    ]),
  ];
  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    // Characters can stand for bytes here, because `literal` leaves ASCII only.
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const table = file.length;
  // Counts the free entry 0 too.
  const size = objects.length + 1;
  file += `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}`;
  file += `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`;
  return Buffer.from(file, 'latin1');
}

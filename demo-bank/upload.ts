import { illegalRequest } from './refusal';

export interface Part {
  readonly name: string;
  readonly filename?: string;
  readonly data: Buffer;
}

/** Parts of a multipart body. */
export function readParts(body: Buffer, contentType: string): Part[] {
  const boundary = contentType.match(/boundary="?([^";]+)/)?.[1];
  if (!boundary) throw illegalRequest('The upload names no boundary.');
  // Latin-1 maps bytes to characters one by one, so nothing of a file is lost.
  const pieces = `\r\n${body.toString('latin1')}`.split(`\r\n--${boundary}`);
  if (pieces.pop()?.trimEnd() !== '--') throw illegalRequest('The upload is cut off.');
  return pieces.slice(1).map((piece) => {
    const end = piece.indexOf('\r\n\r\n');
    const head = Buffer.from(piece.slice(0, end), 'latin1').toString('utf8');
    const name = head.match(/\bname="([^"]*)"/)?.[1];
    if (end < 0 || name === undefined) throw illegalRequest('A part of the upload has no name.');
    return {
      name,
      filename: head.match(/\bfilename="([^"]*)"/)?.[1],
      data: Buffer.from(piece.slice(end + 4), 'latin1'),
    };
  });
}

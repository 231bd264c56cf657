import { writeFileSync } from 'node:fs';
import { format, resolveConfig } from 'prettier';

export async function writeSource(file: string, text: string): Promise<void> {
  writeFileSync(file, await format(text, { ...(await resolveConfig(file)), filepath: file }));
}

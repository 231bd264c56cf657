import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import { buildPage } from './buildPage';

buildPage(dirname(dirname(fileURLToPath(import.meta.url))));

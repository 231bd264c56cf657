import { exceptions } from './exceptions';
import { general } from './general';
import { login } from './login';
import { messages } from './messages';

export const texts = { exceptions, messages, general, login };

export { ExceptionMessageResolver } from '#/utils/ExceptionMessageResolver';

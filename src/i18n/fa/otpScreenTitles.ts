export { otpNames as otpScreenTitles } from './otpNames';

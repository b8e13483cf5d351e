import { BodyLogin } from '@/ui';

/** Background of the loading overlay while the app determines its first screen. */
export const LoadingInitial = () => <BodyLogin />;

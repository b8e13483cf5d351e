import { BodyLogin } from '@/ui';

/** Stands behind the loading veil while the app finds out where to start. */
export const LoadingInitial = () => <BodyLogin />;

import { Row, type RowProps } from '@/ui/rows/Row';

/** A row that leads somewhere. */
export const SettingRow = (props: RowProps) => <Row width="100%" rightIconName="chevron-right" {...props} />;

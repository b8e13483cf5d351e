import { Body } from './bodies';

/** What a tablet's right-hand pane shows before anything is chosen. */
export const IntroduceFunction = () => <Body rightImage paddingLeft={false} />;

import { useDispatch } from 'react-redux';
import { navigation } from '@/handles/navigation';
import { setFirstInstall } from '@/store/actions/configActions';
import { type IntroSlide, SlidePager } from './SlidePager';

const slides: IntroSlide[] = [
  {
    title: 'Many devices, One app',
    description: 'Monitor and control the smart home devices, anytime, anywhere',
    color: '#2B6CB0',
    pictures: [
      { size: 0.8, x: 0, y: 0.06, depth: 0.2 },
      { size: 0.3, x: -0.34, y: -0.3, depth: 0.9 },
      { size: 0.22, x: 0.36, y: -0.36, depth: 1.5 },
    ],
  },
  {
    title: 'Control home with one click',
    description: 'Effortlessly connect to your smart appliances with one touch of a button',
    color: '#6B4FA0',
    pictures: [
      { size: 0.66, x: -0.14, y: 0.1, depth: 0.3 },
      { size: 0.38, x: 0.3, y: -0.22, depth: 1.1 },
    ],
  },
  {
    title: 'Make it smarter',
    description: 'Create scenes or program rules to automate lighting, curtains, fans and more',
    color: '#1F7A78',
    pictures: [
      { size: 0.5, x: 0, y: -0.2, depth: 0.2 },
      { size: 0.38, x: -0.28, y: 0.22, depth: 0.7 },
      { size: 0.38, x: 0.28, y: 0.22, depth: 1.2 },
    ],
  },
  {
    title: 'Be safe and secure',
    description: 'Receive alerts for problematic events such as gas leakage or high level of CO.',
    color: '#A8483B',
    pictures: [
      { size: 0.76, x: 0, y: 0.08, depth: 0.2 },
      { size: 0.2, x: -0.38, y: -0.2, depth: 0.8 },
      { size: 0.16, x: 0.12, y: -0.42, depth: 1.2 },
      { size: 0.24, x: 0.4, y: -0.22, depth: 1.6 },
    ],
  },
];

/** What the app can do, told before the first sign-in. */
export function AppIntro() {
  const dispatch = useDispatch();
  const finish = () => {
    dispatch(setFirstInstall(false));
    navigation.open('login');
  };
  return <SlidePager slides={slides} onSkip={finish} onDone={finish} />;
}

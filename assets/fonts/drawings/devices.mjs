import { area, box, circle, join, line, place, symbol } from '../draw.mjs';

const bulb = (x, y) => line(circle(x, y, 60));

export const chandelier = {
  shape: join(
    line('M480 120V640M180 480v60q0 100 150 100h300q150 0 150-100v-60'),
    bulb(180, 400),
    bulb(780, 400),
    line('M480 640v80'),
    bulb(480, 790),
  ),
};

export const compactLamp = {
  shape: join(
    line('M320 620V230a70 70 0 0 1 140 0V620M500 620V230a70 70 0 0 1 140 0V620'),
    line(`${box(290, 640, 380, 100)}M400 840h160`),
  ),
};

export const fairyLights = {
  shape: join(
    line('M90 290q390 330 780 0'),
    ...[
      [230, 385],
      [480, 455],
      [730, 385],
    ].map(([x, y]) => line(`M${x} ${y}v60m0 0q-75 90 0 170q75-80 0-170`)),
  ),
};

export const keypadLock = {
  shape: join(
    line(box(290, 110, 380, 740, 90)),
    ...[250, 370, 490].flatMap((y) => [390, 480, 570].map((x) => area(circle(x, y, 32)))),
    line('M390 690h180'),
  ),
};

export const downLight = {
  shape: join(
    line('M110 240h740M290 240l50 150h280l50-150'),
    line('M480 520v260M320 520L230 750M640 520l90 230'),
  ),
};

export const ceilingLamp = {
  shape: join(
    line('M250 180h460M170 300h620a310 260 0 0 1-620 0z'),
    line('M480 680v120M250 620l-60 100M710 620l60 100'),
  ),
};

const detector = 'M200 160h560v60a70 70 0 0 1-70 70H270a70 70 0 0 1-70-70z';

export function gasAlarm(isActive) {
  const flame = place(symbol('local_fire_department'), 0.7, 144, 280);
  const waves = line('M170 440q-70 160 0 320M790 440q70 160 0 320');
  return { shape: isActive ? join(area(detector), flame, waves) : join(line(detector), flame) };
}

export const heatingLamp = {
  shape: join(
    line('M480 110v100M220 440a260 230 0 0 1 520 0z'),
    ...[320, 480, 640].map((x) => line(`M${x} 560q-50 70 0 140t0 140`)),
  ),
};

export const lightPole = {
  shape: join(
    line('M300 850V260a130 130 0 0 1 130-130h90M200 850h200'),
    line('M520 230a120 120 0 0 1 240 0zM640 110v-10M560 350l-40 110M640 350v130M720 350l40 110'),
  ),
};

export const motor = {
  shape: join(
    line(`${box(200, 290, 470, 360, 60)}M310 290v360M435 290v360M560 290v360`),
    line('M670 470h180M110 380v180M260 650v90M610 650v90M200 740h470'),
  ),
};

export const threeColours = {
  shape: join(line(circle(480, 350, 200)), line(circle(360, 570, 200)), line(circle(600, 570, 200))),
};

export const thermostat = {
  shape: join(line(circle(480, 480, 360)), place(symbol('device_thermostat'), 0.68, 154, 154)),
};

export const airConditionerBody = line(`${box(110, 170, 740, 290, 60)}M240 360h480`);

export const airConditioner = {
  shape: join(airConditionerBody, ...[300, 480, 660].map((x) => line(`M${x} 560q-60 70 0 130t0 130`))),
};

export const setTopBox = {
  shape: join(
    line(`${box(110, 400, 740, 250, 50)}M230 650v70M730 650v70M220 525h200`),
    area(circle(640, 525, 35)),
    area(circle(740, 525, 35)),
  ),
};

export const standingFan = {
  shape: join(
    line(`${circle(480, 360, 260)}M480 620v210M330 830h300`),
    place(symbol('mode_fan'), 0.52, 230, 110),
  ),
};

export const extractorFan = {
  shape: join(line(box(130, 130, 700, 700, 60)), place(symbol('mode_fan'), 0.68, 154, 154)),
};

export const pinwheel = {
  shape: line(
    'M480 480V120a180 180 0 0 0 0 360H840a180 180 0 0 0-360 0V840a180 180 0 0 0 0-360H120a180 180 0 0 0 360 0',
  ),
};

export const smartphone = { shape: line(`${box(265, 100, 430, 760, 70)}M435 770h90`) };

export const waterMeter = {
  shape: join(
    line(`${circle(480, 480, 290)}M-120 420v220M1080 420v220M-120 530h310M770 530h310`),
    place(symbol('water_drop'), 0.45, 264, 250),
  ),
  width: 1489,
};

/*
 * Feeds `maskSecrets` and `omitSecrets` records that carry a marker text wherever something must
 * be removed, then looks for that marker in the copies. The other tests pin how URLs inside texts
 * are shortened, and how circular references and errors are copied.
 */
import { maskSecrets, omitSecrets } from './mask';

test('removes secrets at any depth of a record', () => {
  // `user` and `string` count as secrets only inside camera data. The record below therefore holds
  // this camera in a message of type `cameras`, in a field named `cameras` and in the payload of a
  // `config-cameras` action.
  const camera = { camid: 1, user: 'SECRET', pass: 'SECRET', string: '/live?pwd=SECRET', ip: '10.0.0.2' };
  const record = {
    objects: [{ type: 'cameras', data: [camera] }],
    state: { homeConfig: { cameras: [camera] }, config: { user: { email: 'a@b.vn', password: 'SECRET' } } },
    execution: [{ command: 'PinCode', params: { act: 'set', pinCode: 'SECRET' } }],
    join: { value: { dskKey: 'SECRET' } },
    confirm: { verify_code: 'SECRET' },
    account: { pin_code: 'SECRET', token: 'SECRET', password_confirm: 'SECRET' },
    newPassword: { password_old: 'SECRET', password_new: 'SECRET', password_retype: 'SECRET' },
    newPin: { is_new: 0, old_pin_code: 'SECRET', new_pin_code: 'SECRET' },
    home: { token_key: 'SECRET', auth_key: 'SECRET', local_secret: 'SECRET' },
    hubSetup: { wifi_config_code: 'SECRET', network_session_config: 'SECRET' },
    speakerSetup: { access_token: 'SECRET', wifi: { ssid: 'Home', psk: 'SECRET' } },
    request: { headers: { Authorization: 'Bearer SECRET' } },
    actions: [
      { type: 'config-cameras', payload: [camera] },
      { type: 'SET_TOKEN', payload: 'SECRET' },
    ],
  };
  for (const clean of [maskSecrets(record), omitSecrets(record)]) {
    expect(JSON.stringify(clean)).not.toContain('SECRET');
    // Outside camera data, a field named `user` is kept and only the secrets within it are
    // removed.
    expect(clean.state.config.user.email).toBe('a@b.vn');
    expect(clean.objects[0].data[0].ip).toBe('10.0.0.2');
  }
  // Masking keeps the field with an empty string, while omitting drops the field itself.
  expect(maskSecrets({ pin: '1234' })).toEqual({ pin: '' });
  expect(omitSecrets({ pin: '1234' })).toEqual({});
  expect(record.objects[0].data[0].pass).toBe('SECRET');
});

// In the first URL, the match for the login runs to the last "@", so a slash in the password
// doesn't end it early. In the second, the cut from "/user=" stops at the space, so " lost"
// survives.
test.each([
  ['rtsp://admin:SECRET/1@10.0.0.2:554/live?channel=1', 'rtsp://10.0.0.2:554/live'],
  ['Stream rtsp://10.0.0.2:554/user=admin&password=SECRET/stream1 lost', 'Stream rtsp://10.0.0.2:554 lost'],
  ['https://media.example/1.png?token=SECRET', 'https://media.example/1.png'],
  ['a@b.vn', 'a@b.vn'],
  ['Is it on?', 'Is it on?'],
])('logs %s as %s', (text, shown) => {
  expect(maskSecrets({ error: [text] })).toEqual({ error: [shown] });
});

test('can log records with circular references and system objects', () => {
  const screen: Record<string, unknown> = { name: 'login', error: new TypeError('no network') };
  // An object found again inside itself is copied as undefined, which `JSON.stringify` leaves out.
  // Without that check, the copying would never end.
  screen.self = screen;
  expect(JSON.parse(JSON.stringify(maskSecrets({ payload: screen })))).toEqual({
    payload: { name: 'login', error: 'TypeError: no network' },
  });
});

import { connect } from 'node:tls';

/** Node's own sockets behave like those of the phones' library. */
export default { connectTLS: connect };

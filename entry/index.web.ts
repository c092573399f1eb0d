// Without it every import() fails in the exported build.
import 'expo';
import './start';

if (__DEV__) {
  // Show build and runtime errors in an overlay, not only in the terminal.
  require('@expo/metro-runtime');
  require('@expo/log-box/lib').setupLogBox();
}

const address = new URLSearchParams(window.location.search);

if (address.has('components')) {
  import('../playground/components');
} else if (address.has('bench')) {
  import('../playground/bench');
} else {
  // Not `import()`, which is asynchronous: the host must not miss the app's first message.
  require('lumtor-host');
}

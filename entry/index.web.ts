// Without it every import() fails in the exported build.
import 'expo';
import './start';

if (new URLSearchParams(window.location.search).has('components')) {
  import('../e2e/components');
} else {
  // Not by import(), which takes a moment: the host has to hear the system's first message.
  require('./demo');
  require('lumtor-host');
}

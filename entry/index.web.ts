// Without it every import() fails in the exported build.
import 'expo';
import './start';
import 'lumtor-host';

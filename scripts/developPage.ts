// Lets open pages take over changed code. React reports what it renders only to tools that were loaded before it, so
// the app comes second.
import 'expo/src/async-require/setup';
import '../index';

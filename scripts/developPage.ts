// React tells the first of them what is on screen, so it comes before the app.
import 'expo/src/async-require/setup';
import '../index';

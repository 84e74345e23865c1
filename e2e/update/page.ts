import './adapter';
import '../game/page';

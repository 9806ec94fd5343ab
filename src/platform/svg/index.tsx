export { Circle, Ellipse, G, Line, Path, Rect, Svg } from 'react-native-svg';

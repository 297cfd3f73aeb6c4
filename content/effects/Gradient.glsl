// Covers a whole screen with two colours, one in the middle and one around it. For a white square.
uniform vec4 _colorA;   // in the middle; its alpha is not used
uniform vec4 _colorB;   // around it
uniform float _x;       // the middle, in shares of the picture from its lower left corner
uniform float _y;
uniform float _scaleX;  // width and height of the picture in the world
uniform float _scaleY;
uniform float _ratio;   // where the second colour is reached, in halves of the height
uniform float _slide;   // moves that place: below 0 outwards, above 0 inwards
uniform float _alpha;   // 0 hides all, 1 covers what is behind

vec4 effect(vec4 color)
{
    float far = length((share - vec2(_x, _y)) * vec2(_scaleX, _scaleY)) / (0.5 * _scaleY);
    float way = smoothstep(0.0, 1.0, far / _ratio + 0.25 * _slide);
    return vec4(mix(_colorA.rgb, _colorB.rgb, way), _alpha);
}

// Darkens a whole screen but for a round spot with a soft edge. For a white square.
uniform float _x;       // the spot, in shares of the picture from its lower left corner
uniform float _y;
uniform float _scaleX;  // width and height of the picture in the world
uniform float _scaleY;
uniform float _slide;   // -3 leaves a spot of three units free, 0 none
uniform float _alpha;   // how dark it is around, 0 to 1

vec4 effect(vec4 color)
{
    float far = length((share - vec2(_x, _y)) * vec2(_scaleX, _scaleY));
    return vec4(vec3(0.0), _alpha * smoothstep(0.0, 1.0, far + _slide));
}

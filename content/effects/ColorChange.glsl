// Turns all colours along the rainbow and changes how strong and how bright they are.
uniform float _HueShift;   // degrees; 0 and 360 leave them
uniform float _Sat;        // 0 grey, 1 as they are, more for stronger ones
uniform float _Val;        // 0 black, 1 as they are, more for brighter ones
uniform float _Tolerance;  // share of the change that is made, 0 to 1
uniform float _Alpha;      // 0 leaves the picture as it is, 1 hides it

vec4 effect(vec4 color)
{
    const vec3 grey = vec3(0.57735);
    float turn = radians(_HueShift);
    vec3 turned = color.rgb * cos(turn) + cross(grey, color.rgb) * sin(turn) + grey * dot(grey, color.rgb) * (1.0 - cos(turn));
    vec3 changed = mix(vec3(dot(turned, vec3(0.3, 0.59, 0.11))), turned, _Sat) * _Val;
    return vec4(clamp(mix(color.rgb, changed, _Tolerance), 0.0, 1.0), color.a * (1.0 - _Alpha));
}

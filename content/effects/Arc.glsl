// Shows a part of a ring, for bars that fill along an arc from the lower left over the top to the right.
// The picture's frame has to be square, with the ring around its middle.
uniform float _Angle;  // in degrees, 0 on the right and 90 at the top: what lies clockwise of it is hidden

vec4 effect(vec4 color)
{
    vec2 place = share - 0.5;
    float angle = mod(degrees(atan(place.y, place.x)) + 90.0, 360.0) - 90.0;
    return vec4(color.rgb, color.a * smoothstep(_Angle - 0.5, _Angle + 0.5, angle));
}

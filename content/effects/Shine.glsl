// A slanted strip of light that sweeps over a picture from left to right.
uniform float _ShineLocation;  // 1 before the sweep, -0.1 after it

vec4 effect(vec4 color)
{
    float place = share.x + 0.35 * (share.y - 0.5);
    float strip = mix(1.35, -0.35, (_ShineLocation + 0.1) / 1.1);
    float light = 1.0 - smoothstep(0.0, 0.16, abs(place - strip));
    return vec4(mix(color.rgb, vec3(1.0), 0.75 * light), color.a);
}

// Takes the colours out of a picture.
uniform float _EffectAmount;  // 0 leaves them, 1 takes them all
uniform float _Alpha;         // 0 leaves the picture as it is, 1 hides it

vec4 effect(vec4 color)
{
    float grey = dot(color.rgb, vec3(0.3, 0.59, 0.11));
    return vec4(mix(color.rgb, vec3(grey), _EffectAmount), color.a * (1.0 - _Alpha));
}

// Takes the colours out of a picture and lays one of its own over it.
uniform float _R;           // the colour
uniform float _G;
uniform float _B;
uniform float _Distortion;  // 0 leaves the picture's own colours, 1 gives grey ones with a touch of the colour
uniform float _Alpha;       // how much of the picture the colour covers, 0 to 1

vec4 effect(vec4 color)
{
    vec3 tint = vec3(_R, _G, _B);
    float grey = dot(color.rgb, vec3(0.3, 0.59, 0.11));
    vec3 changed = mix(color.rgb, 0.8 * grey + tint, _Distortion);
    return vec4(mix(changed, tint, _Alpha), color.a);
}

#include "engine/render/Shader.h"

// Colours are worked out in linear light, taken as the square of the stored ones. A property's default value stands in
// its line, as in "uniform float _Opacity = 1;", and is cut out before the text is compiled.

namespace engine {

// Stands before every other text; VERTEX or FRAGMENT, and the variant, are defined.
const char* const CommonText = R"(
layout(std140) uniform Frame {
    mat4 ToClip;
    vec4 Eye;           // w: seconds
    vec4 SunWay;        // towards it
    vec4 SunLight;
    vec4 SkyLight;      // from above
    vec4 GroundLight;   // thrown back from below
    vec4 HazeColor;     // w: 1 with fog
    vec4 HazeGlow;      // added towards the sun
    vec4 HazeShape;     // 1 / end, thinning with height, height of the ground, seconds
    vec4 ShadowRight;   // world to shadow map; w: offset
    vec4 ShadowUp;
    vec4 ShadowDepth;
    vec4 ShadowFar;     // from the near map to the far one: scale, offset
    vec4 ShadowShape;   // size of a pixel on the map and in the world; 1 with shadows
    vec4 LampCount;
    vec4 LampPlace[8];  // w: 1 / range
    vec4 LampLight[8];  // w: cosine of the edge
    vec4 LampWay[8];    // w: 1 / (cosine within - cosine of the edge)
};
uniform sampler2D Noise;  // soft, fine, cells, white

#ifdef VERTEX
layout(location = 0) in vec3 Position;
layout(location = 1) in vec3 Normal;
layout(location = 2) in vec4 Color;
layout(location = 3) in vec2 Uv;
#ifdef SKINNED
layout(location = 4) in vec4 Bones;
layout(location = 5) in vec4 Shares;
uniform vec4 Pose[192];
#else
layout(location = 6) in vec4 PlaceX;
layout(location = 7) in vec4 PlaceY;
layout(location = 8) in vec4 PlaceZ;
#endif
#define varying out
#else
#define varying in
out vec4 Result;
#endif

#ifndef DEPTH_ONLY
varying vec3 place;    // in the world
varying vec3 normal;
varying vec3 sunMap;   // where on the near shadow map
varying vec4 tint;     // linear; w: how open it lies to the sky
varying vec2 uv;
#endif

#ifdef VERTEX
#ifndef OWN_MAIN
void Bend(inout vec3 at, inout vec3 way);
void main() {
#ifdef SKINNED
    ivec4 b = ivec4(Bones) * 3;
    vec4 x = Pose[b.x] * Shares.x + Pose[b.y] * Shares.y + Pose[b.z] * Shares.z + Pose[b.w] * Shares.w;
    vec4 y = Pose[b.x + 1] * Shares.x + Pose[b.y + 1] * Shares.y + Pose[b.z + 1] * Shares.z + Pose[b.w + 1] * Shares.w;
    vec4 z = Pose[b.x + 2] * Shares.x + Pose[b.y + 2] * Shares.y + Pose[b.z + 2] * Shares.z + Pose[b.w + 2] * Shares.w;
#else
    vec4 x = PlaceX, y = PlaceY, z = PlaceZ;
#endif
    vec4 p = vec4(Position, 1.0);
    vec3 at = vec3(dot(x, p), dot(y, p), dot(z, p));
    vec3 way = normalize(vec3(dot(x.xyz, Normal), dot(y.xyz, Normal), dot(z.xyz, Normal)));
    Bend(at, way);
    gl_Position = ToClip * vec4(at, 1.0);
#ifndef DEPTH_ONLY
    place = at;
    normal = way;
    tint = vec4(Color.rgb * Color.rgb, Color.a);
    uv = Uv;
    vec4 raised = vec4(at + way * ShadowShape.y * 1.5, 1.0);
    sunMap = vec3(dot(ShadowRight, raised), dot(ShadowUp, raised), dot(ShadowDepth, raised));
#endif
}
#endif
#elif !defined(DEPTH_ONLY)
uniform highp sampler2DShadow Shadows;  // near map, far map

float Sunlit() {
    vec3 at = sunMap;
    vec2 off = abs(at.xy - 0.5);
    float corner = 0.0;
    if (max(off.x, off.y) > 0.485) {
        at.xy = (at.xy - 0.5) * ShadowFar.x + ShadowFar.yz;
        corner = 0.5;
    }
    off = abs(at.xy - 0.5);
    float beyond = smoothstep(0.42, 0.49, max(off.x, off.y));
    at.xy = clamp(at.xy, 0.01, 0.99);
    at.x = at.x * 0.5 + corner;
    vec2 step = vec2(0.5, 1.0) * ShadowShape.x * 1.4;
    float open = texture(Shadows, at) * 4.0;
    open += (texture(Shadows, vec3(at.x - step.x, at.yz)) + texture(Shadows, vec3(at.x + step.x, at.yz)) +
             texture(Shadows, vec3(at.x, at.y - step.y, at.z)) + texture(Shadows, vec3(at.x, at.y + step.y, at.z))) * 2.0;
    open += texture(Shadows, vec3(at.xy - step, at.z)) + texture(Shadows, vec3(at.xy + step, at.z)) +
            texture(Shadows, vec3(at.x - step.x, at.y + step.y, at.z)) +
            texture(Shadows, vec3(at.x + step.x, at.y - step.y, at.z));
    return max(open * 0.0625, max(beyond, 1.0 - ShadowShape.z));
}

vec3 Lamps(vec3 n) {
    vec3 light = vec3(0);
    int count = int(LampCount.x);
    for (int i = 0; i < count; ++i) {
        vec3 way = LampPlace[i].xyz - place;
        float far = dot(way, way);
        way *= inversesqrt(far);
        far *= LampPlace[i].w * LampPlace[i].w;
        float fade = max(1.0 - far, 0.0);
        float cone = clamp((dot(way, LampWay[i].xyz) - LampLight[i].w) * LampWay[i].w, 0.0, 1.0);
        light += LampLight[i].rgb * (fade * fade / (1.0 + 8.0 * far) * cone * max(dot(n, way) * 0.8 + 0.2, 0.0));
    }
    return light;
}

// All light that falls on a surface.
vec3 Light(vec3 n, float open) {
    float facing = max(dot(n, SunWay.xyz), 0.0);
    return SunLight.rgb * (facing * Sunlit()) + mix(GroundLight.rgb, SkyLight.rgb, n.y * 0.5 + 0.5) * open + Lamps(n) * open;
}

vec3 Haze(vec3 way) {
    float near = max(dot(way, SunWay.xyz), 0.0);
    near *= near;
    return HazeColor.rgb + HazeGlow.rgb * (near * near * near);
}
vec3 Fogged(vec3 light) {
    vec3 way = place - Eye.xyz;
    float far = length(way);
    float t = far * HazeShape.x;
    float low = exp2(-max((place.y + Eye.y) * 0.5 - HazeShape.z, 0.0) * HazeShape.y);
    float thick = 1.0 - exp2(-(t * t * 4.0 + t * 0.9) * low);
    return mix(light, Haze(way / far), max(thick, smoothstep(0.8, 1.0, t)) * HazeColor.w);
}

// To stored colours, with highlights held back gently and a grain that hides the steps between them.
vec3 Seen(vec3 light) {
    float grain = fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))) - 0.5;
    return sqrt(1.0 - exp2(light * -1.6)) + grain * 0.0045;
}
#endif
)";

namespace {

constexpr const char* Straight = "void Bend(inout vec3 at, inout vec3 way) {}";

constexpr const char* Lit = R"(
uniform vec4 _Color = vec4(1, 1, 1, 1);
uniform vec4 _EmissionColor = vec4(0, 0, 0, 1);
uniform vec4 _FresnelColor = vec4(0, 0, 0, 0);
uniform float _Opacity = 1.0;
#ifdef TEXTURED
uniform sampler2D _MainTex;
uniform vec4 _MainTex_Place;
#endif
void main() {
    vec4 color = vec4(tint.rgb * _Color.rgb * _Color.rgb, _Color.a * _Opacity);
#ifdef TEXTURED
    vec4 picture = texture(_MainTex, uv * _MainTex_Place.zw + _MainTex_Place.xy);
    color *= vec4(picture.rgb * picture.rgb, picture.a);
#endif
    vec3 n = normalize(normal);
    vec3 light = color.rgb * Light(n, tint.a) + _EmissionColor.rgb * _EmissionColor.rgb;
    float rim = 1.0 - abs(dot(n, normalize(Eye.xyz - place)));
    rim *= rim;
    light += SkyLight.rgb * (rim * rim * 0.12 * tint.a) + _FresnelColor.rgb * (rim * _FresnelColor.a);
    Result = vec4(Seen(Fogged(light)), color.a);
}
)";

constexpr const char* Terrain = R"(
uniform sampler2D _Ground, _Slopes, _Ripples;
uniform vec4 _Strata = vec4(0.8, 0.55, 0.36, 1);
uniform float _BaseDistance = 200.0;
void main() {
    vec4 ground = texture(_Ground, uv), slope = texture(_Slopes, uv);
    vec3 color = ground.rgb * ground.rgb;
    vec2 lean = slope.xy * 2.0 - 1.0;
    float rock = slope.b, near = 1.0 - smoothstep(0.15, 1.0, distance(place, Eye.xyz) / _BaseDistance);

    vec4 fine = texture(_Ripples, place.xz * 0.16), wide = texture(_Ripples, place.zx * 0.023);
    lean += ((fine.xy - 0.5) * 0.55 * near + (wide.xy - 0.5) * 0.20) * (1.0 - rock);
    color *= 0.90 + (fine.b * 0.12 + fine.a * 0.10) * near + wide.b * 0.10;

    float layer = texture(Noise, vec2(place.y * 0.045 + wide.b * 0.02, 0.5)).r;
    layer = smoothstep(0.42, 0.58, layer) + (texture(Noise, vec2(0.3, place.y * 0.21)).g - 0.5) * 0.7;
    color = mix(color, _Strata.rgb * _Strata.rgb * (0.75 + 0.35 * fine.a), clamp(layer, 0.0, 1.0) * rock * 0.75);

    vec3 n = vec3(lean.x, sqrt(max(1.0 - dot(lean, lean), 0.05)), lean.y);
    Result = vec4(Seen(Fogged(color * Light(normalize(n), ground.a))), 1);
}
)";

// Neither lit nor foggy: colours as they are stored.
constexpr const char* Unlit = R"(
uniform vec4 _Color = vec4(1, 1, 1, 1);
uniform float _Opacity = 1.0;
#ifdef TEXTURED
uniform sampler2D _MainTex;
uniform vec4 _MainTex_Place;
#endif
void main() {
    Result = vec4(sqrt(tint.rgb), 1) * _Color;
    Result.a *= _Opacity;
#ifdef TEXTURED
    Result *= texture(_MainTex, uv * _MainTex_Place.zw + _MainTex_Place.xy);
#endif
}
)";

// Flat things in the world and on the screen. Vertex colours are plain here, and their alpha is clearness.
constexpr const char* SpriteVertex = R"(
out vec2 spot;
void Bend(inout vec3 at, inout vec3 way) { spot = Position.xy; }
)";
constexpr const char* Sprite = R"(
in vec2 spot;
uniform vec4 _Color = vec4(1, 1, 1, 1);
uniform float _Opacity = 1.0;
uniform float _Grey = 0.0;
uniform vec4 _Clip = vec4(-1e9, -1e9, 1e9, 1e9);
uniform vec4 _MaskArea = vec4(-1e9, -1e9, 1e9, 1e9);
uniform sampler2D _Mask;
uniform vec4 _Mask_Place;
#ifdef TEXTURED
uniform sampler2D _MainTex;
uniform vec4 _MainTex_Place;
#endif
void main() {
    vec4 area = vec4(max(_Clip.xy, _MaskArea.xy), min(_Clip.zw, _MaskArea.zw));
    if (any(lessThan(spot, area.xy)) || any(greaterThan(spot, area.zw))) discard;
    vec4 color = vec4(sqrt(tint.rgb), tint.a) * _Color;
#ifdef TEXTURED
    color *= texture(_MainTex, uv * _MainTex_Place.zw + _MainTex_Place.xy);
#endif
    color.a *= texture(_Mask, spot * _Mask_Place.zw + _Mask_Place.xy).a * _Opacity;
    color.rgb = mix(color.rgb, vec3(dot(color.rgb, vec3(0.3, 0.59, 0.11))), _Grey);
    Result = color;
}
)";

constexpr const char* SkyVertex = R"(
void main() {
    vec2 at = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 4.0 - 1.0;
    vec4 far = inverse(ToClip) * vec4(at, 1, 1);
    place = far.xyz / far.w - Eye.xyz;
    gl_Position = vec4(at, 1, 1);
}
)";
constexpr const char* Sky = R"(
uniform vec4 _SkyTint = vec4(0.30, 0.52, 0.72, 1);
uniform float _AtmosphereThickness = 1.0;
uniform float _Clouds = 0.45;
void main() {
    vec3 way = normalize(place);
    float day = min(dot(SkyLight.rgb, vec3(0.4)) + dot(SunLight.rgb, vec3(0.1)), 1.0);
    vec3 top = _SkyTint.rgb * _SkyTint.rgb * (0.02 + 1.5 * day);
    float height = max(way.y, 0.0);
    vec3 light = mix(top, Haze(way), exp2(-height * 7.0 / (0.3 + 0.7 * _AtmosphereThickness)));

    float toSun = max(dot(way, SunWay.xyz), 0.0);
    light += SunLight.rgb * (smoothstep(0.99955, 0.9998, toSun) * 8.0 + pow(toSun, 400.0) * 0.5 + pow(toSun, 24.0) * 0.06);
    float star = texture(Noise, way.xz / (0.6 + height) * 1.7).a;
    light += vec3(smoothstep(0.9955, 1.0, star) * max(0.0, 1.0 - day * 4.0) * smoothstep(0.02, 0.3, height));

    vec2 at = way.xz / (height + 0.12) * 0.11 + Eye.w * vec2(0.0006, 0.0002);
    float soft = texture(Noise, at).r * 0.65 + texture(Noise, at * 3.1 + 0.3).g * 0.35;
    float edge = 0.74 - _Clouds * 0.5;
    float cover = smoothstep(edge, edge + 0.22, soft) * smoothstep(0.0, 0.22, height);
    float thick = smoothstep(edge, edge + 0.4, soft);
    vec3 cloud = SkyLight.rgb * 0.75 + SunLight.rgb * (0.42 - 0.25 * thick + 0.5 * pow(toSun, 8.0) * (1.0 - thick));
    light = mix(light, mix(cloud, Haze(way), 0.25), cover * 0.8);
    Result = vec4(Seen(light), 1);
}
)";

}  // namespace

const std::vector<ShaderText>& ShaderTexts() {
    using enum ShaderText::Blend;
    static const std::vector<ShaderText> texts{
        {"Lit", Solid, true, true, false, true, Straight, Lit},
        {"Terrain", Solid, true, true, false, true, Straight, Terrain},
        {"Unlit", Solid, true, true, false, true, Straight, Unlit},
        {"Sprite", Cover, false, true, true, false, SpriteVertex, Sprite},
        {"Interface", Cover, false, true, true, false, SpriteVertex, Sprite},
        {"Sky", Cover, false, true, true, false, SkyVertex, Sky},
    };
    return texts;
}

}  // namespace engine

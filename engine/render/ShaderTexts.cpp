#include "engine/render/Shader.h"

// Colours are worked out in linear light, taken as the square of the stored ones. A property's default value stands in
// its line, as in "uniform float _Opacity = 1;", and is cut out before the text is compiled. Software drivers pay for
// each constant, picture and step of a fragment, so all that can be is done at the corners.
// They work out both ways of an `if`, and a `for` once more than asked. Only `do while` leaves anything out: its first
// round does what is always needed, and a value from outside says how many there may be, else all are written out.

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
    vec4 HazeShape;     // 1 / end, thinning with height, height of the ground, how clear the stars are
    vec4 SkyTop;        // the sky's colour above the haze; w: how fast it comes
    vec4 ShadowRight;   // from the world to the near shadow map; w: offset
    vec4 ShadowUp;
    vec4 ShadowDepth;
    vec4 ShadowFar;     // from the near map to the far one: scale, offset
    vec4 ShadowShape;   // metres that a pixel takes on the near map, on the far one; 1 / their reach; most looks
    vec4 LampCount;     // y: metres that a pixel takes a metre away
    vec4 LampPlace[8];  // w: 1 / range
    vec4 LampLight[8];  // w: cosine of the edge
    vec4 LampWay[8];    // w: 1 / (cosine within - cosine of the edge)
};
uniform sampler2D Noise;  // soft, fine, cells, white

#ifdef VERTEX
#define varying out
#else
#define varying in
out vec4 Result;
#endif

#if !defined(DEPTH_ONLY) || defined(OWN_MAIN)
varying vec3 place;    // in the world
varying vec3 normal;
varying vec4 tint;     // its own colour; w: how open it lies to the sky
varying vec2 uv;
varying vec4 haze;     // w: how much of it
varying vec3 shade;    // the colour under sky and ground
varying vec3 sunny;    // what the sun adds
varying vec3 nearMap;  // on the shadow maps
varying vec3 farMap;
varying float beyond;  // 1 where the shadow maps end
flat varying float clearness;
#endif

vec3 Haze(vec3 way) {
    float near = max(dot(way, SunWay.xyz), 0.0);
    near *= near;
    return HazeColor.rgb + HazeGlow.rgb * (near * near * near);
}

// The sky without clouds. Between blue and dust lies a pale band, not the grey that a mere blend gives.
vec3 Air(vec3 way, vec3 low) {
    float share = exp2(-max(way.y, 0.0) * SkyTop.w);
    vec3 pale = max(SkyTop.rgb, low);
    pale.g = max(pale.g, (pale.r + pale.b) * 0.5);
    return mix(mix(SkyTop.rgb, low, share), pale, share * (1.0 - share) * 1.2);
}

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

#ifndef OWN_MAIN
struct Surface {
    vec3 at, way;  // in the world
    vec3 root;     // where its object stands
    vec4 color;    // linear; w: how open it lies
    vec3 glow;
    float alpha;
};
void Form(inout Surface s);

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
    Surface s;
    s.at = vec3(dot(x, p), dot(y, p), dot(z, p));
    s.root = vec3(x.w, y.w, z.w);
    vec3 n = Normal / (x.xyz * x.xyz + y.xyz * y.xyz + z.xyz * z.xyz);  // what is stretched leans the other way
    s.way = normalize(vec3(dot(x.xyz, n), dot(y.xyz, n), dot(z.xyz, n)));
    s.color = vec4(Color.rgb * Color.rgb, Color.a);
    s.glow = vec3(0);
    s.alpha = 1.0;
    Form(s);
    gl_Position = ToClip * vec4(s.at, 1.0);
#ifndef DEPTH_ONLY
    place = s.at;
    normal = s.way;
    tint = s.color;
    uv = Uv;
    clearness = s.alpha;

    vec3 way = s.at - Eye.xyz;
    float far = length(way), t = far * HazeShape.x;
    float low = exp2(-max((s.at.y + Eye.y) * 0.5 - HazeShape.z, 0.0) * HazeShape.y);
    float thick = 1.0 - exp2(-(t * t * 4.0 + t * 0.7) * low);
    float end = smoothstep(0.8, 1.0, t);
    thick = max(thick, end);
    way /= far;
    // Thin air is blue as the sky above, and only much of it has the horizon's colour. At its end all is sky.
    vec3 dust = Haze(way);
    haze = vec4(mix(mix(SkyLight.rgb * vec3(0.7, 0.85, 1.1), dust, thick), Air(way, dust), end), thick * HazeColor.w);

    shade = s.color.rgb * mix(GroundLight.rgb, SkyLight.rgb, s.way.y * 0.5 + 0.5) * s.color.a + s.glow;
    sunny = s.color.rgb * SunLight.rgb * max(dot(s.way, SunWay.xyz), 0.0);

    vec4 raised = vec4(s.at + s.way * ShadowShape.x * 1.5, 1.0);
    nearMap = vec3(dot(ShadowRight, raised), dot(ShadowUp, raised), dot(ShadowDepth, raised));
    raised = vec4(s.at + s.way * ShadowShape.y * 1.5, 1.0);
    farMap = vec3(dot(ShadowRight, raised), dot(ShadowUp, raised), dot(ShadowDepth, raised));
    farMap.xy = (farMap.xy - 0.5) * ShadowFar.x + ShadowFar.yz;
    nearMap.x *= 0.5;
    farMap.x = farMap.x * 0.5 + 0.5;
    beyond = smoothstep(0.7, 0.98, far * ShadowShape.z);
#endif
}
#endif

#elif !defined(DEPTH_ONLY)
uniform highp sampler2DShadow Shadows;  // near map, far map

float Sunlit() {
    vec2 off = abs(nearMap.xy - vec2(0.25, 0.5));
    vec3 at = max(off.x * 2.0, off.y) < 0.485 ? nearMap : vec3(max(farMap.x, 0.503), farMap.yz);
    // Two looks, and two more only at a shadow's edge.
    vec3 aside = vec3(1.0 / vec2(textureSize(Shadows, 0)), 0.0);
    float open = 0.0, looks = 0.0;
    do {
        open += textureLod(Shadows, at + aside, 0.0) + textureLod(Shadows, at - aside, 0.0);
        aside.x = -aside.x;
        looks += 2.0;
    } while (looks < ShadowShape.w && open > 0.0 && open < 2.0);
    return max(open / looks, beyond);
}

vec3 Lamps(vec3 n) {
    vec3 light = vec3(0);
#ifdef LAMPS
    int count = int(LampCount.x), i = 0;
    do {
        vec3 way = LampPlace[i].xyz - place;
        float far = dot(way, way);
        way *= inversesqrt(far);
        far *= LampPlace[i].w * LampPlace[i].w;
        float fade = max(1.0 - far, 0.0);
        float cone = clamp((dot(way, LampWay[i].xyz) - LampLight[i].w) * LampWay[i].w, 0.0, 1.0);
        light += LampLight[i].rgb * (fade * fade / (1.0 + 8.0 * far) * cone * max(dot(n, way) * 0.8 + 0.2, 0.0));
    } while (++i < count);
#endif
    return light;
}

// To stored colours, with highlights held back gently and a grain that hides the steps between them.
vec3 Seen(vec3 light) {
    float grain = fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))) - 0.5;
    return sqrt(1.0 - exp2(light * -1.6)) + grain * 0.0045;
}
vec3 Foggy(vec3 light) { return Seen(mix(light, haze.rgb, haze.a)); }
#endif
)";

namespace {

constexpr const char* Straight = "void Form(inout Surface s) {}";

constexpr const char* LitVertex = R"(
layout(location = 9) in float Rope;
uniform vec4 _Color = vec4(1, 1, 1, 1);
uniform vec4 _EmissionColor = vec4(0, 0, 0, 1);
uniform vec4 _FresnelColor = vec4(0, 0, 0, 0);
uniform float _Opacity = 1.0;
uniform float _Wind = 0.0;
void Form(inout Surface s) {
    if (_Wind > 0.0) {
        float gust = sin(Eye.w * 2.6 + s.at.x * 1.9 + s.at.z * 1.3) + 0.5 * sin(Eye.w * 4.7 + s.at.x * 3.7 - s.at.z * 2.9);
        s.at += vec3(0.022, 0.03, 0.016) * (gust * _Wind);
    }
    if (Rope > 0.0) {  // it grows to a pixel's width, and comes out of what it lies on
        vec3 way = Eye.xyz - s.at;
        float far = length(way), more = max(far * LampCount.y * 0.75 - Rope, 0.0);
        s.at += s.way * more + way / max(far, 0.001) * (more * 4.0);
        // So thin, its light and dark sides would take turns along it: all of it gets one light.
        s.way = normalize(mix(s.way, way / max(far, 0.001) + vec3(0, 0.7, 0), min(more * 2.0 / Rope, 1.0)));
    }
    s.color.rgb *= _Color.rgb * _Color.rgb;
    s.alpha = _Color.a * _Opacity;
    float rim = 1.0 - abs(dot(s.way, normalize(Eye.xyz - s.at)));
    s.glow = _EmissionColor.rgb * _EmissionColor.rgb + _FresnelColor.rgb * (_FresnelColor.a * rim * rim);
}
)";
constexpr const char* Lit = R"(
#ifdef TEXTURED
uniform sampler2D _MainTex;
uniform vec4 _MainTex_Place;
#endif
void main() {
    vec3 light = shade + sunny * Sunlit();
#ifdef LAMPS
    light += tint.rgb * Lamps(normalize(normal));
#endif
    Result = vec4(1, 1, 1, clearness);
#ifdef TEXTURED
    vec4 picture = texture(_MainTex, uv * _MainTex_Place.zw + _MainTex_Place.xy);
    light *= picture.rgb * picture.rgb;
    Result.a *= picture.a;
#else
    light *= 0.55 + 0.9 * texture(Noise, uv).g;
#endif
    Result.rgb = Foggy(light);
}
)";

// The same mesh again, a little fatter and seen from within.
constexpr const char* OutlineVertex = R"(
uniform vec4 _Color = vec4(1, 0.85, 0.5, 1);
uniform float _Width = 2.5;  // pixels on a picture of 720 or less: a finer line would be dashed there
uniform float _SqrMaxDistance = 1e9;
void Form(inout Surface s) {
    vec3 way = s.at - Eye.xyz;
    s.at += s.way * (length(way) * _Width * max(0.0016, LampCount.y));
    s.at += normalize(s.at - Eye.xyz) * 0.06;  // behind the thing's own parts: only its edge shows
    s.color = vec4(_Color.rgb * _Color.rgb, 1);
    s.alpha = _Color.a * clamp((1.0 - dot(way, way) / _SqrMaxDistance) * 3.0, 0.0, 1.0);
}
)";
constexpr const char* Outline = R"(
void main() { Result = vec4(sqrt(tint.rgb), clearness); }
)";

// A layer of clouds: _Color where light falls on them, _Ambient below.
constexpr const char* CloudsVertex = R"(
uniform vec4 _Color = vec4(1, 1, 1, 1);
uniform vec4 _Ambient = vec4(0.6, 0.62, 0.7, 1);
out vec4 lit, shaded;
void Form(inout Surface s) { lit = _Color * _Color, shaded = _Ambient * _Ambient; }
)";
constexpr const char* Clouds = R"(
in vec4 lit, shaded;
void main() {
    vec2 at = place.xz * 0.0016 + Eye.w / 1800.0;  // whole pictures when the hour is round
    float soft = texture(Noise, at).r * 0.62 + texture(Noise, at * 3.5 + 0.2).g * 0.38;
    float thick = clamp((soft - 0.42) * 4.0, 0.0, 1.0);
    vec2 edge = smoothstep(0.0, 0.25, min(uv, 1.0 - uv));
    Result = vec4(Foggy(mix(lit.rgb, shaded.rgb, thick * 0.8)), thick * edge.x * edge.y * sqrt(min(lit.a, shaded.a)));
}
)";

// Two colours and two sets of waves slide over each other, all bent by a fifth picture. Missing ones are plain noise.
constexpr const char* WaterVertex = R"(
flat out vec3 toSun, sunLight, skyLight;
void Form(inout Surface s) { toSun = SunWay.xyz, sunLight = SunLight.rgb, skyLight = SkyLight.rgb; }
)";
constexpr const char* Water = R"(
flat in vec3 toSun, sunLight, skyLight;
uniform vec4 _Color = vec4(0.35, 0.62, 0.62, 0.85);
uniform sampler2D _Texture1, _Texture2, _BumpMap1, _BumpMap2, _DistortionMap;
uniform vec4 _Texture1_Place, _Texture2_Place, _BumpMap1_Place, _BumpMap2_Place, _DistortionMap_Place;
vec2 On(vec4 at, vec2 bent) { return (place.xz * 0.05 + bent) * at.zw + at.xy; }
void main() {
    vec2 bent = (texture(_DistortionMap, On(_DistortionMap_Place, vec2(0))).rg - 0.5) * 0.12;
    vec3 color = _Color.rgb * _Color.rgb * (0.5 + texture(_Texture1, On(_Texture1_Place, bent)).rgb * 0.6 +
                                            texture(_Texture2, On(_Texture2_Place, -bent)).rgb * 0.4);
    vec2 lean = texture(_BumpMap1, On(_BumpMap1_Place, bent)).rg + texture(_BumpMap2, On(_BumpMap2_Place, -bent)).rg - 1.0;
    vec3 n = normalize(vec3(lean.x * 0.5, 1, lean.y * 0.5)), sight = normalize(place - Eye.xyz);
    float rim = pow(1.0 - max(-dot(sight, n), 0.0), 4.0);
    float glint = pow(max(dot(reflect(sight, n), toSun), 0.0), 90.0);
    vec3 light = color * (skyLight + sunLight * 0.5 * Sunlit()) + haze.rgb * rim * 0.6 + sunLight * glint * 2.0;
    Result = vec4(Foggy(light), mix(_Color.a, 1.0, rim));
}
)";

// Five lines that fill up and glow: the picture's bands of height, each along its width.
constexpr const char* Lines = R"(
uniform vec4 _LineColor = vec4(1, 0.72, 0.3, 1);
uniform float _P1 = 0.0;
uniform float _P2 = 0.0;
uniform float _P3 = 0.0;
uniform float _P4 = 0.0;
uniform float _P5 = 0.0;
void main() {
    vec3 light = shade + sunny * Sunlit() + tint.rgb * Lamps(normalize(normal));
    float band = uv.y * 5.0, within = fract(band);
    float filled = band < 1.0 ? _P1 : band < 2.0 ? _P2 : band < 3.0 ? _P3 : band < 4.0 ? _P4 : _P5;
    float glow = smoothstep(0.22, 0.38, within) * smoothstep(0.78, 0.62, within);
    glow *= clamp((filled - uv.x) * 60.0, 0.0, 1.0) * step(0.001, filled);
    Result = vec4(Foggy(mix(light * mix(1.0, 0.7, smoothstep(0.2, 0.3, within) * smoothstep(0.8, 0.7, within)),
                            _LineColor.rgb * _LineColor.rgb * 1.6, glow)), clearness);
}
)";

// Small things on the ground: they sway as far as their picture's u says, and sink into the ground with the distance.
constexpr const char* DetailsVertex = R"(
uniform float _Distance = 50.0;
uniform float _Waving = 0.5;
void Form(inout Surface s) {
    float reach = 0.4 + 0.6 * fract(s.root.x * 7.3 + s.root.z * 3.1);  // not all are seen from so far
    float far = distance(s.root, Eye.xyz) / (_Distance * reach);
    s.at = s.root + (s.at - s.root) * smoothstep(1.0, 0.75, far);
    float gust = sin(Eye.w * 1.7 + s.root.x * 0.35 + s.root.z * 0.2) + 0.5 * sin(Eye.w * 4.1 + s.root.x * 2.1);
    s.at.xz += vec2(0.18, 0.07) * (gust * Uv.x * _Waving);
}
)";
constexpr const char* Plain = R"(
void main() {
    vec3 light = shade + sunny * Sunlit();
#ifdef LAMPS
    light += tint.rgb * Lamps(normalize(normal));
#endif
    Result = vec4(Foggy(light), 1);
}
)";

constexpr const char* TerrainVertex = R"(
flat out vec3 toSun, sunLight, skyLight, groundLight;
void Form(inout Surface s) {
    toSun = SunWay.xyz, sunLight = SunLight.rgb, skyLight = SkyLight.rgb, groundLight = GroundLight.rgb;
}
)";
constexpr const char* Terrain = R"(
flat in vec3 toSun, sunLight, skyLight, groundLight;
uniform sampler2D _Ground, _Slopes, _Ripples;
uniform vec4 _Rock = vec4(0.66, 0.38, 0.25, 1);
uniform vec4 _Strata = vec4(0.8, 0.55, 0.36, 1);
uniform float _BaseDistance = 200.0;
uniform float _Contrast = 0.12;
void main() {
    vec4 ground = texture(_Ground, uv), slope = texture(_Slopes, uv), fine = texture(_Ripples, place.xz * 0.16);
    vec3 color = ground.rgb * ground.rgb;
    float near = clamp(1.2 - gl_FragCoord.z / gl_FragCoord.w / _BaseDistance, 0.0, 1.0);
    color *= 0.94 + (0.06 + (fine.b - 0.5) * _Contrast + fine.a * 0.10) * near;

    // Rock lies in beds that break off here and there, and ends in a sharp edge.
    vec3 bed = texture(Noise, vec2(place.y * 0.06, 0.4 + (place.x - place.z) * 0.003)).rgb;
    float rock = clamp((slope.b - 0.55 + (bed.g - 0.5) * 0.4 + (fine.b - 0.4) * 0.3 * near) * 5.0 + 0.5, 0.0, 1.0);
    float band = clamp((bed.r - 0.45) * 7.0 + (bed.g - 0.5) * 2.0 + fine.b - 0.3, 0.0, 1.0);
    vec3 stone = mix(_Rock.rgb * _Rock.rgb, _Strata.rgb * _Strata.rgb, band * 0.7) * (0.75 + bed.b * 0.5);
    color = mix(color, stone, rock);

    vec2 lean = slope.xy * 2.0 - 1.0 + (fine.xy - 0.5) * (0.6 * near * (1.0 - rock));
    vec3 n = vec3(lean.x, sqrt(max(1.0 - dot(lean, lean), 0.05)), lean.y);
    vec3 light = mix(groundLight, skyLight, n.y * 0.5 + 0.5) * ground.a + sunLight * (max(dot(n, toSun), 0.0) * Sunlit());
    Result = vec4(Foggy(color * (light + Lamps(n))), 1);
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
void Form(inout Surface s) { spot = Position.xy, s.color = Color; }
)";
constexpr const char* Sprite = R"(
in vec2 spot;
uniform vec4 _Color = vec4(1, 1, 1, 1);
uniform float _Opacity = 1.0;
uniform float _Grey = 0.0;
uniform float _Mixed = 0.0;  // 1 for what a camera drew: there colours are mixed with their clearness already
uniform vec4 _Clip = vec4(-1e9, -1e9, 1e9, 1e9);
#ifdef MASKED
uniform vec4 _MaskX, _MaskY, _MaskU, _MaskV;
uniform sampler2D _Mask;
#endif
#ifdef TEXTURED
uniform sampler2D _MainTex;
uniform vec4 _MainTex_Place;
vec4 Mixed(vec2 at) {
    vec4 picture = texture(_MainTex, at);
    return vec4(picture.rgb * mix(picture.a, 1.0, _Mixed), picture.a);
}
// What is shown smaller than it is drawn is looked at twice across each pixel: else letters and edges are ragged.
vec4 Picture(vec2 at, vec2 right, vec2 up) {
    vec2 size = vec2(textureSize(_MainTex, 0));
    vec2 aside = (right + up) * (max(length(right * size), length(up * size)) > 1.1 ? 0.25 : 0.0);
    vec4 picture = (Mixed(at - aside) + Mixed(at + aside)) * 0.5;
    return vec4(picture.rgb / max(picture.a, 0.004), picture.a);
}
#endif
// Between four cuts, each stretch by itself.
float Cut(float at, vec4 from, vec4 to) {
    vec3 share = clamp((at - from.xyz) / max(from.yzw - from.xyz, 1e-4), 0.0, 1.0);
    return to.x + dot(share, to.yzw - to.xyz);
}
void main() {
#ifdef TEXTURED
    vec2 at = uv * _MainTex_Place.zw + _MainTex_Place.xy, right = dFdx(at), up = dFdy(at);
#endif
    if (any(lessThan(spot, _Clip.xy)) || any(greaterThan(spot, _Clip.zw))) discard;
    vec4 color = tint * _Color;
#ifdef TEXTURED
    color *= Picture(at, right, up);
#endif
    color.a *= _Opacity;
#ifdef MASKED
    color.a *= texture(_Mask, vec2(Cut(spot.x, _MaskX, _MaskU), Cut(spot.y, _MaskY, _MaskV))).a;
#endif
    color.rgb = mix(color.rgb, vec3(dot(color.rgb, vec3(0.3, 0.59, 0.11))), _Grey);
    Result = color;
}
)";

// Drawn on the ground with chalk of that colour: over small bumps, and gone where nobody is near.
constexpr const char* MarkVertex = R"(
uniform float _SqrMaxDistance = 225.0;
void Form(inout Surface s) {
    vec3 way = Eye.xyz - s.at;
    s.alpha = clamp((1.0 - dot(way, way) / _SqrMaxDistance) * 3.0, 0.0, 1.0);
    s.at += way * 0.04;
}
)";
constexpr const char* Mark = R"(
uniform vec4 _Color = vec4(1, 1, 1, 1);
uniform float _Opacity = 1.0;
uniform sampler2D _MainTex;
void main() {
    vec3 chalk = mix(_Color.rgb, vec3(1.0, 0.94, 0.82), 0.5);
    Result = vec4(chalk, texture(_MainTex, uv).a * _Color.a * _Opacity * clearness);
}
)";

// The way of each particle follows from its wave, its number and the time; nobody keeps a list of them.
constexpr const char* ParticlesVertex = R"(
layout(location = 9) in vec4 Wave;  // birth, span, count, seed
uniform vec4 _Life = vec4(1, 1, 1, 1);  // and speed
uniform vec4 _Area = vec4(0, 0, 0, 0);  // and radius
uniform vec4 _Way = vec4(0, 1, 0, 0);   // and spread
uniform vec4 _Fall = vec4(0, 0, 0, 0);  // gravity, drag, stretch, glow
uniform vec4 _Size = vec4(1, 1, 0, 0);  // and spin
uniform float _Now = 0.0;
uniform float _Most = 1.0;
uniform float _Ahead = 0.0;
uniform float _Corners = 6.0;
uniform sampler2D _Ramp;
uniform sampler2D _Roofs;  // heights in two bytes
uniform float _RoofMetres = 0.0;
uniform sampler2D _Shape;  // rows: the faces' normals, the corners' colours, their places from 0 to 1
out vec4 color;

uint state = 0u;
float Chance() {
    state = state * 747796405u + 2891336453u;
    uint word = ((state >> ((state >> 28u) + 4u)) ^ state) * 277803737u;
    return float(((word >> 22u) ^ word) >> 8u) / 16777216.0;
}

void main() {
    int corners = int(_Corners), number = gl_VertexID / corners, corner = gl_VertexID % corners;
    state = uint(number) * 2654435761u + uint(Wave.w) * 40503u;
    float age = _Now - Wave.x - Chance() * Wave.y, life = mix(_Life.x, _Life.y, Chance()), t = age / life;
    gl_Position = vec4(2, 2, 2, 1);
    color = haze = vec4(0);
    uv = vec2(0);
    if (float(number) >= Wave.z || t < 0.0 || t >= 1.0) return;

    float turn = Chance() * 6.2831853, lean = _Way.w * sqrt(Chance());
    vec3 side = normalize(abs(_Way.y) < 0.9 ? cross(_Way.xyz, vec3(0, 1, 0)) : cross(_Way.xyz, vec3(1, 0, 0)));
    vec3 way = _Way.xyz * cos(lean) + (side * cos(turn) + cross(_Way.xyz, side) * sin(turn)) * sin(lean);
    vec3 from = (vec3(Chance(), Chance(), Chance()) - 0.5) * _Area.xyz;
    vec3 ball = vec3(Chance(), Chance(), Chance()) * 2.0 - 1.0;
    from += ball * (_Area.w * pow(Chance(), 0.33) / max(length(ball), 0.01));
    vec3 speed = way * mix(_Life.z, _Life.w, Chance());
    vec4 start = vec4(from, 1);
    vec3 at = vec3(dot(PlaceX, start), dot(PlaceY, start), dot(PlaceZ, start));
    speed = vec3(dot(PlaceX.xyz, speed), dot(PlaceY.xyz, speed), dot(PlaceZ.xyz, speed));
    float slowed = exp(-_Fall.y * age);
    at += speed * (1.0 - slowed) / _Fall.y;
    at.y -= _Fall.x * age * age * 0.5;
    speed = speed * slowed - vec3(0, _Fall.x * age, 0);
    if (_Ahead > 0.0) {  // its nearest copy, in a world that repeats
        vec3 middle = Eye.xyz + vec3(ToClip[0].w, ToClip[1].w, ToClip[2].w) * _Ahead;
        at = middle + (fract((at - middle) / _Area.xyz) - 0.5) * _Area.xyz;
    }
    float above = 1000.0;
    if (_RoofMetres > 0.0) {
        vec2 square = mod(floor(at.xz / _RoofMetres), vec2(textureSize(_Roofs, 0)));
        above = at.y + 512.0 - dot(texelFetch(_Roofs, ivec2(square), 0).rg, vec2(255.0 * 16.0, 255.0 / 16.0));
        if (above < 0.0) return;
    }

    float size = mix(_Size.x, _Size.y, Chance()) * textureLod(_Ramp, vec2(t, 0.75), 0.0).r * _Most;
    vec3 sight = at - Eye.xyz, right, up;
    float least = length(sight) * 0.0022, full = size;  // thinner than a pixel it would flicker: it pales instead
    size = max(size, least);
    if (_Corners < 4.0) uv = vec2(corner == 1 ? 1.0 : corner == 2 ? 0.5 : 0.0, corner == 2);
    else uv = vec2(corner == 1 || corner == 2 || corner == 4, corner == 2 || corner > 3);
    if (_Fall.z > 0.0) {
        up = speed * min(_Fall.z, above / max(-speed.y, 0.01));
        right = normalize(cross(up, sight)) * size;
    } else {
        float spin = mix(_Size.z, _Size.w, Chance()) * age + (_Size.z != _Size.w ? turn : 0.0);
        right = normalize(cross(vec3(0, 1, 0), sight));
        up = normalize(cross(sight, right));
        vec3 turned = right * cos(spin) + up * sin(spin);
        up = (up * cos(spin) - right * sin(spin)) * size;
        right = turned * size;
    }
    color = textureLod(_Ramp, vec2(t, 0.25), 0.0);
    color.a *= full / size;
    // A drop before the eye is a blur. Of what glows only the rain: sparks stay bright.
    if (_Fall.z > 0.0 && (_Fall.w == 0.0 || _Ahead > 0.0)) color.a *= min(least * 4.0 / size, 1.0);
    color.rgb *= color.rgb;
    vec3 light = SkyLight.rgb * 0.8 + SunLight.rgb * 0.3;
    if (_Corners > 6.0) {  // a shape, that tumbles about an axis of its own
        vec3 axis = normalize(vec3(Chance(), Chance(), Chance()) - 0.5 + 1e-4);
        float spin = turn + mix(_Size.z, _Size.w, Chance()) * age, c = cos(spin), s = sin(spin);
        mat3 tumble = mat3(c) + (1.0 - c) * outerProduct(axis, axis) +
                      s * mat3(0, axis.z, -axis.y, -axis.z, 0, axis.x, axis.y, -axis.x, 0);
        vec3 n = tumble * (texelFetch(_Shape, ivec2(corner, 0), 0).xyz * 2.0 - 1.0);
        if (dot(n, sight) > 0.0) return;  // the far side
        at += tumble * (texelFetch(_Shape, ivec2(corner, 2), 0).xyz - 0.5) * full;
        vec3 own = texelFetch(_Shape, ivec2(corner, 1), 0).rgb;
        color.rgb *= own * own;
        light = mix(GroundLight.rgb, SkyLight.rgb, n.y * 0.5 + 0.5) + SunLight.rgb * max(dot(n, SunWay.xyz), 0.0);
        uv = vec2(0.5);
    } else {
        at += right * (uv.x - 0.5) + up * (uv.y - 0.5);
    }
    gl_Position = ToClip * vec4(at, 1);
    if (_Fall.w == 0.0) color.rgb *= light;
    float far = length(sight) * HazeShape.x;
    haze = vec4(Haze(normalize(sight)), smoothstep(0.0, 1.0, far) * HazeColor.w);
}
)";
constexpr const char* Particles = R"(
in vec4 color;
uniform float _Corners = 6.0;
#ifdef TEXTURED
uniform sampler2D _MainTex;
uniform vec4 _MainTex_Place;
#endif
void main() {
    Result = vec4(Foggy(color.rgb), color.a);
#ifdef TEXTURED
    vec4 picture = texture(_MainTex, uv * _MainTex_Place.zw + _MainTex_Place.xy);
    Result *= picture;
#else
    vec2 off = uv * 2.0 - 1.0;
    Result.a *= _Corners < 4.0 ? 1.0 - abs(off.y) : max(1.0 - dot(off, off), 0.0);
#endif
}
)";

// A net of corners over the whole picture carries the soft colours; only clouds, stars and the sun's disc are finer.
constexpr const char* SkyVertex = R"(
uniform vec4 _SkyTint = vec4(0.30, 0.52, 0.72, 1);  // these two come as SkyTop
uniform float _AtmosphereThickness = 1.0;
out vec3 air, cloudLit, cloudShade;
out vec4 shape;  // height, distance, nearness to the sun, stars
flat out vec4 disc;  // w: the cosine of its edge; the moon is larger
void main() {
    int cell = gl_VertexID / 6, corner = gl_VertexID % 6;
    vec2 at = vec2(cell % 12, cell / 12) + vec2(corner == 1 || corner == 2 || corner == 4, corner == 2 || corner > 3);
    at = at / vec2(12, 32) * 2.0 - 1.0;
    vec4 far = inverse(ToClip) * vec4(at, 1, 1);
    place = far.xyz / far.w - Eye.xyz;
    float reach = length(place);
    vec3 way = place / reach;
    place = way;
    gl_Position = vec4(at, 1, 1);

    float height = max(way.y, 0.0), toSun = max(dot(way, SunWay.xyz), 0.0);
    haze = vec4(Haze(way), 1);
    air = Air(way, haze.rgb);
    air += SunLight.rgb * (pow(toSun, 24.0) * 0.08 + pow(toSun, 200.0) * 0.2);
    cloudShade = mix(SkyLight.rgb * 0.75 + SunLight.rgb * 0.17, haze.rgb, 0.25);
    cloudLit = mix(SkyLight.rgb * 0.75 + SunLight.rgb * (0.42 + 0.5 * pow(toSun, 8.0)), haze.rgb, 0.25);
    shape = vec4(smoothstep(0.0, 0.22, height), 1.0, 0.0, HazeShape.w * smoothstep(0.02, 0.3, height));
    disc = SunLight.b > SunLight.r ? vec4(SunLight.rgb * 3.0, 0.9989) : vec4(SunLight.rgb * 8.0, 0.99955);
}
)";
constexpr const char* Sky = R"(
in vec3 air, cloudLit, cloudShade;
in vec4 shape;
flat in vec4 disc;
uniform float _Clouds = 0.45;
void main() {
    vec3 way = normalize(place);
    vec2 at = way.xz / (max(way.y, 0.0) + 0.12) * 0.11;
    vec3 light = air + disc.rgb * clamp((dot(way, SunWay.xyz) - disc.w) * 4000.0, 0.0, 1.0);
#ifdef LAMPS  // stars stand still
    float star = textureLod(Noise, way.xz / (1.0 + way.y) * 1.7, 0.0).a;
    light += smoothstep(0.96, 1.0, star) * shape.w * 7.0;
#endif
    at.x += Eye.w / 1800.0;  // whole pictures when the hour is round
    float soft = texture(Noise, at).r * 0.65 + texture(Noise, at * 3.0 + 0.3).g * 0.35;
    float thick = (soft - 0.74 + _Clouds * 0.5) * 4.0;
    vec3 cloud = mix(cloudLit, cloudShade, clamp(thick * 0.6, 0.0, 1.0));
    Result = vec4(Seen(mix(light, cloud, smoothstep(0.0, 1.0, thick) * shape.x * 0.8)), 1);
}
)";

// The finished picture of the world, brought to the window's size and smoothed along its edges.
constexpr const char* ScreenVertex = R"(
void main() {
    uv = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0;
    gl_Position = vec4(uv * 2.0 - 1.0, 0, 1);
}
)";
// Depths as they are, from one shadow map to another.
constexpr const char* Copy = R"(
uniform highp sampler2D Depths;
void main() { gl_FragDepth = texelFetch(Depths, ivec2(gl_FragCoord.xy), 0).r; }
)";
constexpr const char* Smooth = R"(
uniform sampler2D _MainTex;
uniform vec4 _Pixel = vec4(0, 0, 0, 0);  // its size
void main() {
    // The green tells light from dark.
#ifdef ENLARGED
    float a = textureOffset(_MainTex, uv, ivec2(-1, -1)).g, b = textureOffset(_MainTex, uv, ivec2(1, -1)).g;
    float c = textureOffset(_MainTex, uv, ivec2(-1, 1)).g, d = textureOffset(_MainTex, uv, ivec2(1, 1)).g;
    vec4 here = textureLod(_MainTex, uv, 0.0);
#else
    ivec2 at = ivec2(gl_FragCoord.xy), low = max(at - 1, 0), high = min(at + 1, textureSize(_MainTex, 0) - 1);
    float a = texelFetch(_MainTex, low, 0).g, b = texelFetch(_MainTex, ivec2(high.x, low.y), 0).g;
    float c = texelFetch(_MainTex, ivec2(low.x, high.y), 0).g, d = texelFetch(_MainTex, high, 0).g;
    vec4 here = texelFetch(_MainTex, at, 0);
#endif
    float least = min(min(min(a, b), min(c, d)), here.g), most = max(max(max(a, b), max(c, d)), here.g);
    vec2 run = vec2((c + d) - (a + b), (a + c) - (b + d));
    run = clamp(run / (min(abs(run.x), abs(run.y)) + (a + b + c + d) * 0.03 + 0.008), -8.0, 8.0) * _Pixel.xy;
    // Two looks along the edge. Where the light hardly changes there is none, and both fall on the pixel itself.
    bool edge = most - least >= max(0.04, most * 0.12) && here.a > 0.99;  // see Blend::Drawn
    run *= edge ? 1.0 / 3.0 : 0.0;
    Result = vec4((textureLod(_MainTex, uv + run, 0.0).rgb + textureLod(_MainTex, uv - run, 0.0).rgb) * 0.5, 1);
}
)";

}  // namespace

const std::vector<ShaderText>& ShaderTexts() {
    using enum ShaderText::Blend;
    using enum ShaderText::Sides;
    static const std::vector<ShaderText> texts{
        // Name, how it mixes, which sides show; whether it tests depth and throws shadows
        {"Lit", Solid, Outer, true, true, LitVertex, Lit},
        {"Terrain", Solid, Outer, true, true, TerrainVertex, Terrain},
        {"Details", Solid, Both, true, false, DetailsVertex, Plain},
        {"Lines", Solid, Outer, true, true, LitVertex, Lines},
        {"Outline", Cover, Inner, true, false, OutlineVertex, Outline},
        {"Clouds", Cover, Both, true, false, CloudsVertex, Clouds},
        {"Water", Cover, Both, true, false, WaterVertex, Water},
        {"Unlit", Solid, Outer, true, true, Straight, Unlit},
        {"Sprite", Drawn, Both, true, false, SpriteVertex, Sprite},
        {"Interface", Drawn, Both, true, false, SpriteVertex, Sprite},
        {"Mark", Cover, Both, true, false, MarkVertex, Mark},
        {"Particles", Cover, Both, true, false, ParticlesVertex, Particles},
        {"Sparks", Add, Both, true, false, ParticlesVertex, Particles},
        {"Smooth", Solid, Both, false, false, ScreenVertex, Smooth},
        {"Copy", Solid, Both, true, false, ScreenVertex, Copy},
        {"Sky", Solid, Both, true, false, SkyVertex, Sky},
    };
    return texts;
}

}  // namespace engine

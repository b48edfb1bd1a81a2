/*
 * Holds the GLSL sources that draw models, scene surfaces and the interface, and those that copy
 * or shrink a finished picture. Light has to stand before the bodies that use its uniforms and
 * functions, among them InterfaceVertex for uTime and ShrinkFragment for uRange. Switches such as
 * SHADOW, DYING or WATER are tested inside the bodies, so their defines belong after the version
 * line and before the body. ModelVertex fetches its corners from integer textures by gl_VertexID,
 * while SceneVertex is fed by attributes. Lit colours pass through linear, then light and fog, and
 * come back through shown; the interface and PICTURE skip that path.
 */
#pragma once

// The programs of the graphics card, in the order of their use. Each starts with `Common`.
namespace engine::shaders {

// GLSL ES accepts the version only at the very start of the source, so the raw string begins right
// behind its bracket, without a line break, and nothing may be put in front of it. Fragment
// programs have no default precision for float, and neither stage has one for array, shadow or
// unsigned samplers: without these lines the declarations further down don't compile. Integers are
// highp by default in vertex programs only. ModelVertex needs all 32 bits, as it unpacks several
// values from each word.
inline const char* const Common = R"(#version 300 es
precision highp float;
precision highp int;
precision highp sampler2DArray;
precision highp sampler2DShadow;
precision highp usampler2D;
)";

// What several of them reckon alike.
inline const char* const Light = R"(
uniform vec3 uEye, uForward, uSunDirection, uSun, uSky, uEarth;
uniform vec4 uFog;
uniform vec4 uRange;      // fog start and end, shadow strength, texel of the shadow map
uniform float uTime;
uniform float uPlain;

float hash(vec2 p) {
    p = fract(p * vec2(0.1031, 0.1030));
    p += dot(p, p.yx + 33.33);
    return fract((p.x + p.y) * p.x);
}

float noise(vec2 p) {
    vec2 i = floor(p), f = fract(p);
    f = f * f * (3.0 - 2.0 * f);
    return mix(mix(hash(i), hash(i + vec2(1, 0)), f.x), mix(hash(i + vec2(0, 1)), hash(i + vec2(1, 1)), f.x), f.y);
}

vec3 linear(vec3 c) { return c * (c * (c * 0.305306011 + 0.682171111) + 0.012522878); }

// Highlights roll off softly, so that warm light never burns out.
vec3 shown(vec3 c) {
    c = c * (1.0 + c * 0.12) / (1.0 + c * 0.62);
    vec3 a = sqrt(clamp(c, 0.0, 1.0)), b = sqrt(a);  // roots are cheaper than a power
    return clamp(0.585122381 * a + 0.783140355 * b - 0.368262736 * sqrt(b), 0.0, 1.0);
}

float sunlight(sampler2DShadow map, vec3 p) {
    if (uRange.z <= 0.0) return 1.0;
    if (any(lessThan(p, vec3(0.0))) || any(greaterThan(p, vec3(1.0)))) return 1.0;
    float t = uRange.w;  // four soft looks cover four texels
    float sum = texture(map, vec3(p.xy + vec2(-t, -t), p.z)) + texture(map, vec3(p.xy + vec2(t, -t), p.z)) +
                texture(map, vec3(p.xy + vec2(-t, t), p.z)) + texture(map, vec3(p.xy + vec2(t, t), p.z));
    vec2 edge = smoothstep(vec2(0.5), vec2(0.44), abs(p.xy - 0.5));
    return mix(1.0, mix(1.0, sum / 4.0, uRange.z), edge.x * edge.y);
}

vec3 fogged(vec3 color, float depth) {
    float away = clamp((depth - uRange.x) / max(uRange.y - uRange.x, 0.001), 0.0, 1.0);
    return mix(color, linear(uFog.rgb), away * uFog.a);
}

// Where a point on a surface looks itself up in the shadow map.
vec3 shadowed(mat4 toShadow, vec3 world, vec3 n) {
    return (toShadow * vec4(world + normalize(n + vec3(0.0, 0.0001, 0.0)) * 0.035, 1.0)).xyz * 0.5 + 0.5;
}
)";

// ---- Models ----

// All that stand in a view come in one call. They are cut into pieces of 16 triangles; `uData` tells, from texel
// `uFirst` on, where each piece's corners and its owner's values lie. Their faces are flat, so that light is reckoned
// here.
inline const char* const ModelVertex = R"(
uniform usampler2D uData, uVertices;
uniform int uFirst;
uniform mat4 uViewProjection;
uniform mat4 uShadow;
#ifndef SHADOW
out vec3 vLight;   // what doesn't come from the sun
out vec3 vSun;
out vec3 vShadow;
out float vDepth;
#endif
#ifdef DYING
out vec3 vWorld;
flat out vec2 vDeath;
#endif

uvec4 data(int i) { return texelFetch(uData, ivec2(i & 511, i >> 9), 0); }
vec4 value(int i) { return uintBitsToFloat(data(i)); }
float whole(uint bits) { return float(int(bits << 16) >> 16); }

void main() {
    int piece = gl_VertexID / 48, corner = gl_VertexID - piece * 48;
    uvec4 two = data(uFirst + (piece >> 1));
    uvec2 own = (piece & 1) == 0 ? two.xy : two.zw;
    if (corner >= int(own.x >> 26) * 3) {  // the last piece isn't full
        gl_Position = vec4(0.0, 0.0, 2.0, 1.0);
        return;
    }
    if ((own.y >> 31) != 0u) {  // mirrored: the triangle turns around
        int place = corner - corner / 3 * 3;
        corner += place == 1 ? 1 : place == 2 ? -1 : 0;
    }
    int index = int(own.x & 0x3FFFFFFu) + corner, record = int(own.y & 0xFFFFFFu);
    uvec4 vertex = texelFetch(uVertices, ivec2(index & 255, index >> 8), 0);
    // A power of two, made from its exponent.
    float size = uintBitsToFloat((((own.y >> 24) & 127u) + 63u) << 23) / 32767.0;
    vec3 position = vec3(whole(vertex.x), whole(vertex.x >> 16), whole(vertex.y)) * size;
    vec3 normal;
    normal.xz = vec2(float((vertex.y >> 16) & 255u), float(vertex.y >> 24)) / 127.0 - 1.0;
    normal.y = 1.0 - abs(normal.x) - abs(normal.z);
    if (normal.y < 0.0) normal.xz = (1.0 - abs(normal.zx)) * vec2(normal.x < 0.0 ? -1.0 : 1.0, normal.z < 0.0 ? -1.0 : 1.0);
    normal = normalize(normal);

    vec4 bounce = value(record + 2);
    uvec4 more = data(record + 3);
    int place = record + 4 + ((more.z & 4u) != 0u ? int(vertex.z >> 24) * 3 : 0);
    vec4 row0 = value(place), row1 = value(place + 1), row2 = value(place + 2);
    // Buildings under construction rise from the ground; charged gear swells.
    vec4 p = vec4(position + normal * bounce.w, 1.0);
    p.y *= 1.0 - bounce.z;
    vec3 world = vec3(dot(row0, p), dot(row1, p), dot(row2, p));
    // A hit bends a building over: the higher, the further.
    world.xz += bounce.xy * max(position.y, 0.0) * 0.2;
    gl_Position = uViewProjection * vec4(world, 1.0);
#ifdef SHADOW
    // The shadow of what dissolves falls apart with it, triangle by triangle.
    int triangle = int(own.x & 1023u) + corner / 3;
    if (fract(float(triangle) * 0.618) < uintBitsToFloat(more.y)) gl_Position = vec4(0.0, 0.0, 2.0, 1.0);
#else
    vec3 n = normalize(vec3(dot(row0.xyz, normal), dot(row1.xyz, normal), dot(row2.xyz, normal)));
    vec3 color = vec3(float(vertex.z & 255u), float((vertex.z >> 8) & 255u), float((vertex.z >> 16) & 255u)) / 255.0;
    vec4 mask = vec4(float(vertex.w & 255u), float((vertex.w >> 8) & 255u), float((vertex.w >> 16) & 255u), float(vertex.w >> 24)) / 255.0;
    vec4 blink = value(record + 1);
    vec3 albedo = linear(color * value(record).rgb), rim = vec3(0.0);
    vec3 eye = uEye - world;
    if (more.w != 0u) {  // colours of the player's own, a glowing edge
        int look = int(more.w);
        vec4 r = value(look), g = value(look + 1), b = value(look + 2), edge = value(look + 3), strength = value(look + 4);
        float tone = dot(albedo, vec3(0.3, 0.5, 0.2)) * 1.6 + 0.15;
        albedo = mix(albedo, linear(r.rgb) * tone, mask.r * r.a);
        albedo = mix(albedo, linear(g.rgb) * tone, mask.g * g.a);
        albedo = mix(albedo, linear(b.rgb) * tone, mask.b * b.a);
        if (strength.x > 0.0) {
            float shine = pow(1.0 - clamp(dot(n, normalize(eye)), 0.0, 1.0), max(edge.a, 0.1)) * strength.x;
            if (dot(strength.yzw, strength.yzw) > 0.0) shine *= clamp(dot(n, normalize(strength.yzw)) * 0.5 + 0.5, 0.0, 1.0);
            rim = linear(edge.rgb) * shine;
        }
    }
    // What is hit turns paler or red, glows a little, and stays as solid as it was.
    albedo = mix(albedo, linear(blink.rgb), blink.a);
    rim += linear(blink.rgb) * blink.a * 0.12;
    float lit = clamp(dot(n, -uSunDirection), 0.0, 1.0);
    vSun = albedo * uSun * lit;
    vLight = albedo * mix(uEarth, uSky, n.y * 0.5 + 0.5);
    // Light that the sunny ground throws back onto walls.
    vLight += albedo * uSun * vec3(0.09, 0.075, 0.045) * clamp(0.6 - n.y, 0.0, 1.0);
    vLight += rim + albedo * mask.a * 2.6;
    if ((more.z & 2u) != 0u) vLight += vec3(0.10, 0.085, 0.03) * (1.2 + sin(uTime * 4.0));
    vDepth = dot(-eye, uForward);
    vShadow = shadowed(uShadow, world, n);
    if ((more.z & 1u) != 0u) vShadow.z = 0.0;  // nothing comes between it and the sun
#endif
#ifdef DYING
    vWorld = world;
    vDeath = uintBitsToFloat(more.xy);
#endif
}
)";

// Sun and other light arrive apart, because shadow may take away only the sun's part. Of the four
// looks in sunlight, two that are lit give 0.5, and a shadow strength of 0.6 makes that 0.7. With
// DYING, noise stays from 0 to below 1, and the factors make both ends exact: at vDeath.x = 1 the
// ash term is above 0.25 everywhere and therefore full, and at vDeath.y = 1 each pixel is below
// 1.01 and goes. At 0 nothing changes. DYING must be set for both stages, or vWorld and vDeath
// have no source.
inline const char* const ModelFragment = R"(
in vec3 vLight, vSun, vShadow;
in float vDepth;
uniform sampler2DShadow uShadowMap;
#ifdef DYING
in vec3 vWorld;
flat in vec2 vDeath;
#endif
out vec4 oColor;

void main() {
    vec3 color = vLight + vSun * sunlight(uShadowMap, vShadow);
#ifdef DYING
    // The fallen turn to ash from the feet up, then crumble.
    float ash = smoothstep(0.0, 0.25, vDeath.x * 1.25 - noise(vWorld.xz * 7.0 + vWorld.y * 5.0));
    color = mix(color, vec3(dot(color, vec3(0.33))) * 0.35, ash);
    if (noise(vWorld.xy * 9.0 + vWorld.z * 8.0) < vDeath.y * 1.01) discard;
#endif
    oColor = vec4(shown(fogged(color, vDepth)), 1.0);
}
)";

// ---- Ground, water, pictures in space, and models that are more than plain ----

inline const char* const SceneVertex = R"(
layout(location=0) in vec3 aPosition;
layout(location=1) in vec3 aNormal;
layout(location=2) in vec2 aUv;
layout(location=3) in vec4 aColor;
layout(location=4) in vec4 aMask;
layout(location=5) in vec4 iRow0;
layout(location=6) in vec4 iRow1;
layout(location=7) in vec4 iRow2;
layout(location=8) in vec4 iTint;
layout(location=9) in vec4 iBlink;
layout(location=10) in vec4 iBounce;
uniform mat4 uViewProjection;
uniform mat4 uShadow;
uniform vec4 uUv;
out vec3 vWorld;
out vec3 vNormal;
out vec2 vUv;
out vec4 vColor;
out vec4 vMask;
out vec4 vTint;
out vec4 vBlink;
out vec3 vShadow;

void main() {
    // Buildings under construction rise from the ground; charged gear swells.
    vec4 p = vec4(aPosition + aNormal * iBounce.w, 1.0);
    p.y *= 1.0 - iBounce.z;
    vec3 world = vec3(dot(iRow0, p), dot(iRow1, p), dot(iRow2, p));
    // A hit bends a building over: the higher, the further.
    world.xz += iBounce.xy * max(aPosition.y, 0.0) * 0.2;
    vec3 n = vec3(dot(iRow0.xyz, aNormal), dot(iRow1.xyz, aNormal), dot(iRow2.xyz, aNormal));
#ifdef WATER
    world.y += (sin(world.x * 0.9 + uTime * 1.1) + sin(world.z * 1.3 + uTime * 0.8)) * 0.012;
#endif
    vWorld = world;
    vNormal = n;
    vUv = aUv * uUv.xy + uUv.zw;
    vColor = aColor;
    vMask = aMask;
    vTint = iTint;
    vBlink = iBlink;
    vShadow = shadowed(uShadow, world, n);
    gl_Position = uViewProjection * vec4(world, 1.0);
}
)";

// PICTURE returns before light and fog; shown values of 1 and 0.25 leave 0.75 of its alpha. GROUND
// reads the red mask as the amount of pattern, not as a scheme colour, and fades its tufts with
// pixel size: full at 0.02, 0.48 of it at 0.04, none from about 0.057. Its fwidth stands before
// the branch on near, since derivatives are undefined where neighbouring pixels part ways. WATER
// swaps the normal for its ripples and fixes lit at 0.75, though shadow still counts. Alpha is 1
// except for GHOST and GROUND, which use the base colour's.
inline const char* const SceneFragment = R"(
in vec3 vWorld;
in vec3 vNormal;
in vec2 vUv;
in vec4 vColor;
in vec4 vMask;
in vec4 vTint;
in vec4 vBlink;
in vec3 vShadow;
uniform sampler2D uTexture;
uniform sampler2DShadow uShadowMap;
uniform vec4 uSchemeR, uSchemeG, uSchemeB;  // a: how strongly
uniform vec4 uRim;        // colour, power
uniform vec4 uRimMore;    // strength, direction
uniform vec4 uShown;      // appeared, gone, selected, keeps its shadow off
out vec4 oColor;

void main() {
    vec4 base = vColor * vTint;
#if defined(PICTURE) || defined(TEXTURED)
    base *= texture(uTexture, vUv);
#endif

#ifdef PICTURE
    base.a *= clamp(uShown.x, 0.0, 1.0) * (1.0 - clamp(uShown.y, 0.0, 1.0));
    if (base.a < 0.004) discard;
    oColor = vec4(mix(base.rgb, vBlink.rgb, vBlink.a), base.a);
    return;
#else
    vec3 albedo = linear(base.rgb);
    vec3 n = normalize(vNormal);
    vec3 eye = normalize(uEye - vWorld);

#ifdef GROUND
    if (uPlain == 0.0) {
    // Patches of other green, and facets as on the models.
    vec2 g = vWorld.xz;
    float patches = noise(g * 0.13) * 0.6 + noise(g * 0.41 + 7.0) * 0.4;
    vec2 cell = g * 0.55 + vec2(patches);
    vec2 f = fract(cell);
    float facet = hash(floor(cell) * 2.0 + step(f.x, f.y));
    float amount = vMask.r;
    albedo *= 1.0 + amount * ((patches - 0.5) * 0.42 + (facet - 0.5) * 0.09);
    albedo = mix(albedo, albedo * vec3(1.12, 1.03, 0.72), amount * smoothstep(0.55, 0.8, patches) * 0.5);
    // Tufts of grass and a few flowers. From afar they would only flicker.
    float pixel = length(fwidth(g)), near = clamp(1.6 - pixel * 28.0, 0.0, 1.0) * smoothstep(0.6, 1.0, amount);
    if (near > 0.0) {
        vec2 tuft = floor(g / 0.7), up = normalize(uForward.xz + vec2(0.0, 0.0001)), q = g - (tuft + 0.5) * 0.7;
        float kind = hash(tuft + 17.0), wild = noise(tuft * 0.29 + 7.0);
        q -= (vec2(hash(tuft + 3.0), hash(tuft + 5.0)) - 0.5) * 0.4;
        q = vec2(q.x * up.y - q.y * up.x, dot(q, up));
        if (kind < 0.1 + 0.45 * smoothstep(0.4, 0.7, wild)) {
            float blades = 0.0;
            for (float i = -1.0; i <= 1.0; i++) {
                float high = 0.24 - 0.07 * abs(i), wide = 0.026 * (1.0 - q.y / high);
                blades += clamp((wide - abs(q.x - i * (0.04 + q.y * 0.5))) / pixel + 0.5, 0.0, 1.0) * step(0.0, q.y) * step(q.y, high);
            }
            albedo *= 1.0 - vec3(0.36, 0.27, 0.3) * near * min(blades, 1.0);
        } else if (kind > 1.0 - 0.2 * smoothstep(0.4, 0.2, wild)) {
            float away = length(q * vec2(1.0, 0.8)), petals = clamp((0.07 - away) / pixel + 0.5, 0.0, 1.0);
            vec3 flower = hash(floor(tuft / 6.0)) > 0.4 ? vec3(1.0, 0.95, 0.85) : vec3(1.0, 0.62, 0.66);
            albedo = mix(albedo, mix(flower, vec3(0.95, 0.6, 0.08), clamp((0.028 - away) / pixel + 0.5, 0.0, 1.0)), petals * near);
        }
    }
    }
#endif

    float lit = clamp(dot(n, -uSunDirection), 0.0, 1.0);
    float sun = uShown.w > 0.0 ? 1.0 : sunlight(uShadowMap, vShadow);
    vec3 scheme = vMask.rgb;
#ifndef GROUND
    float tone = dot(albedo, vec3(0.3, 0.5, 0.2)) * 1.6 + 0.15;
    albedo = mix(albedo, linear(uSchemeR.rgb) * tone, scheme.r * uSchemeR.a);
    albedo = mix(albedo, linear(uSchemeG.rgb) * tone, scheme.g * uSchemeG.a);
    albedo = mix(albedo, linear(uSchemeB.rgb) * tone, scheme.b * uSchemeB.a);
    albedo = mix(albedo, linear(vBlink.rgb), vBlink.a);
#endif

#ifdef WATER
    // Small waves in facets; light lines wander over them.
    vec2 w = vWorld.xz;
    vec3 ripple = vec3(sin(w.x * 2.1 + uTime * 1.3 + sin(w.y * 1.7)), 7.0, cos(w.y * 2.6 - uTime * 1.1 + sin(w.x * 1.3)));
    n = normalize(ripple);
    vec2 wc = w * 1.6 + vec2(sin(w.y * 1.1 + uTime * 0.5), cos(w.x * 1.2 - uTime * 0.4)) * 0.5;
    vec2 wf = fract(wc);
    albedo *= 0.90 + 0.22 * hash(floor(wc) + 3.0 * step(wf.x, wf.y));
    float band = abs(noise(w * 1.7 + uTime * 0.25) - noise(w * 1.9 - uTime * 0.2 + 9.0));
    albedo = mix(albedo, vec3(0.75, 0.95, 0.95), (1.0 - smoothstep(0.0, 0.035, band)) * 0.35);
    float glance = pow(1.0 - clamp(dot(n, eye), 0.0, 1.0), 3.0);
    albedo = mix(albedo, uSky * 0.9, glance * 0.55);
    vec3 halfway = normalize(eye - uSunDirection);
    float glitter = pow(clamp(dot(n, halfway), 0.0, 1.0), 220.0);
    lit = 0.75;
#endif

    vec3 ambient = mix(uEarth, uSky, n.y * 0.5 + 0.5);
    vec3 color = albedo * (ambient + uSun * lit * sun);
    // Light that the sunny ground throws back onto walls.
    color += albedo * uSun * vec3(0.09, 0.075, 0.045) * clamp(0.6 - n.y, 0.0, 1.0);
#ifdef WATER
    color += uSun * glitter * 1.5 * sun;
#endif

    float rim = 0.0;
    if (uRimMore.x > 0.0) rim = pow(1.0 - clamp(dot(n, eye), 0.0, 1.0), max(uRim.a, 0.1)) * uRimMore.x;
    if (dot(uRimMore.yzw, uRimMore.yzw) > 0.0) rim *= clamp(dot(n, normalize(uRimMore.yzw)) * 0.5 + 0.5, 0.0, 1.0);
    color += linear(uRim.rgb) * rim;
#ifdef TEXTURED
    color += albedo * vMask.a * 2.6;
#endif
    color += uShown.z * vec3(0.10, 0.085, 0.03) * (1.2 + sin(uTime * 4.0));
    color += linear(vBlink.rgb) * vBlink.a * 0.12;

    color = fogged(color, dot(vWorld - uEye, uForward));
    float alpha = 1.0;
#ifdef GHOST
    alpha = base.a * clamp(0.45 + rim * 0.5, 0.0, 1.0);
#endif
    oColor = vec4(shown(color), alpha);
#ifdef GROUND
    // Where the land ends it melts into the background.
    oColor.a = base.a;
#endif
#endif
}
)";

// Empty because a shadow pass needs only depth, which is written without any code here; a program
// still has to have a fragment stage to link. It must not read vLight, vSun, vShadow or vDepth, as
// ModelVertex leaves them out under SHADOW. Nothing is discarded here either: ModelVertex drops a
// triangle by giving its corners z = 2 with w = 1, beyond the far limit of z <= w. All three
// corners reckon the same triangle number, so they go together and no stretched remains are left.
inline const char* const ShadowFragment = R"(
void main() {}
)";

// ---- The interface ----

inline const char* const InterfaceVertex = R"(
layout(location=0) in vec3 aPosition;
layout(location=1) in vec2 aUv;
layout(location=2) in vec4 aShape;    // place in the shape, half its size
layout(location=3) in vec4 aStyle;    // radius, border (a picture: how far it drifts), softness (whether it shines), kind
layout(location=4) in vec4 aColor;
layout(location=5) in vec4 aSecond;
uniform mat4 uToClip;
out vec2 vUv;
out vec4 vShape;
flat out vec4 vStyle;
out vec4 vColor;
flat out vec4 vSecond;

void main() {
    vUv = aUv;
    vShape = aShape;
    vStyle = aStyle;
    vColor = aColor;
    vSecond = aSecond;
    float drift = mod(aStyle.w, 8.0) < 0.5 ? aStyle.y * uTime : 0.0;  // the time of its way, from 0 to 1
    gl_Position = uToClip * vec4(aPosition + vec3(0.5 * drift, drift, 0.0), 1.0);
}
)";

// vStyle.w packs the texture slot and the kind as slot * 8 + kind: 19 is slot 2, kind 3. Kind 0 is
// a picture, 1 a box with an optional border, 2 a soft shape, 3 a letter, and the other style
// values change their meaning with it: x is a corner radius, but for letters the layer of the
// atlas. Derivatives are taken before the branches, where they are still defined, and handed to
// textureGrad. Colour leaves multiplied by alpha; a picture with softness 1 then has alpha 0 and,
// blended that way, only adds light.
inline const char* const InterfaceFragment = R"(
in vec2 vUv;
in vec4 vShape;
flat in vec4 vStyle;
in vec4 vColor;
flat in vec4 vSecond;
uniform sampler2DArray uLetters;
uniform sampler2D uTexture0, uTexture1, uTexture2, uTexture3, uTexture4, uTexture5, uTexture6;
uniform float uCut;  // masks: what is less opaque doesn't count
out vec4 oColor;

float box(vec2 p, vec2 size, float radius) {
    vec2 q = abs(p) - size + radius;
    return length(max(q, 0.0)) + min(max(q.x, q.y), 0.0) - radius;
}

vec4 picture(int slot, vec2 uv, vec2 dx, vec2 dy) {
    if (slot == 0) return textureGrad(uTexture0, uv, dx, dy);
    if (slot == 1) return textureGrad(uTexture1, uv, dx, dy);
    if (slot == 2) return textureGrad(uTexture2, uv, dx, dy);
    if (slot == 3) return textureGrad(uTexture3, uv, dx, dy);
    if (slot == 4) return textureGrad(uTexture4, uv, dx, dy);
    if (slot == 5) return textureGrad(uTexture5, uv, dx, dy);
    return textureGrad(uTexture6, uv, dx, dy);
}

// Distance to the letter's outline in pixels of the atlas, inside positive.
float letter(vec2 uv) { return (textureLod(uLetters, vec3(uv, vStyle.x), 0.0).r - 0.5) * 12.0 + vStyle.y; }

void main() {
    vec2 dx = dFdx(vUv), dy = dFdy(vUv);
    float d = box(vShape.xy, vShape.zw, vStyle.x);
    float soft = max(length(vec2(dFdx(d), dFdy(d))), 0.0001);
    int kind = int(vStyle.w + 0.5), slot = kind / 8;
    kind -= slot * 8;
    vec4 color = vColor;
    if (kind == 0) {
        vec4 texel;
        if (vSecond.g > 0.0) {
            float radius = vSecond.g * 0.1, total = 0.0;
            texel = vec4(0.0);
            for (int i = 0; i < 24; i++) {  // a sunflower's seeds cover a disc evenly
                float r = sqrt((float(i) + 0.5) / 24.0), a = float(i) * 2.39996;
                float w = 1.2 - r;
                texel += w * picture(slot, vUv + vec2(cos(a), sin(a)) * r * radius, dx * 4.0, dy * 4.0);
                total += w;
            }
            texel /= total;
        } else {
            texel = picture(slot, vUv, dx, dy);
        }
        texel.rgb = mix(texel.rgb, vec3(dot(texel.rgb, vec3(0.3, 0.59, 0.11))), vSecond.r);
        color *= texel;
        if (vStyle.x > 0.0) color.a *= clamp(0.5 - d / soft, 0.0, 1.0);
    } else if (kind == 1) {
        if (vStyle.y > 0.0) {
            float edge = clamp(0.5 + (d + vStyle.y) / soft, 0.0, 1.0) * vSecond.a;
            float alpha = mix(color.a, 1.0, edge);
            color.rgb = mix(color.rgb * color.a, vSecond.rgb, edge) / max(alpha, 0.001);
            color.a = alpha;
        }
        color.a *= clamp(0.5 - d / soft, 0.0, 1.0);
    } else if (kind == 2) {
        float s = smoothstep(vStyle.z, -vStyle.z, d);
        color.a *= s * s;
    } else if (kind == 3) {
        float pixel = max((length(dx) + length(dy)) * 512.0, 0.0001);  // atlas pixels in one of the screen's
        float width = max(pixel, vStyle.z * 2.0);
        float bolder = clamp(pixel - 1.5, 0.0, 1.5) * 0.16;  // small type stays readable
        float cover;
        if (pixel > 1.4 && vStyle.z <= 0.0) {
            vec2 a = (dx + dy) * 0.25, b = (dx - dy) * 0.25;
            width *= 0.6;
            cover = (clamp(0.5 + (letter(vUv + a) + bolder) / width, 0.0, 1.0) + clamp(0.5 + (letter(vUv - a) + bolder) / width, 0.0, 1.0) +
                     clamp(0.5 + (letter(vUv + b) + bolder) / width, 0.0, 1.0) + clamp(0.5 + (letter(vUv - b) + bolder) / width, 0.0, 1.0)) * 0.25;
        } else {
            cover = clamp(0.5 + letter(vUv) / width, 0.0, 1.0);
        }
        color.a *= cover;
    }
    if (color.a <= uCut) discard;
    oColor = vec4(color.rgb * color.a, color.a);
    if (kind == 0) oColor.a *= 1.0 - vStyle.z;  // what shines only adds
}
)";

// Covers the whole target with one triangle and no vertex data, so it must be drawn with exactly
// three vertices. Their corners are (-1, -1), (3, -1) and (-1, 3), and vUv is (0, 0), (2, 0) and
// (0, 2). What sticks out is clipped, which leaves vUv from 0 to 1 across the target, the range
// that CopyFragment and ShrinkFragment reckon with. CopyFragment smooths first, then adds glow in
// proportion to what is missing to 1, so 0.75 with a glow of 0.5 becomes 0.875, and darkens the
// corners last.
inline const char* const CopyVertex = R"(
out vec2 vUv;
void main() {
    vec2 p = vec2(gl_VertexID == 1 ? 3.0 : -1.0, gl_VertexID == 2 ? 3.0 : -1.0);
    vUv = p * 0.5 + 0.5;
    gl_Position = vec4(p, 0.0, 1.0);
}
)";

// The scene on its way to the screen: stretched to size, with soft edges, darker corners and a glow around what is
// bright when wanted.
inline const char* const CopyFragment = R"(
in vec2 vUv;
uniform sampler2D uTexture0;
uniform float uVignette;
uniform float uBloom;
uniform float uSmooth;
out vec4 oColor;
vec3 Glow() {
    vec2 size = vec2(textureSize(uTexture0, 0));
    vec3 sum = vec3(0.0);
    for (int i = 0; i < 24; i++) {
        float angle = float(i) * 2.4, reach = 0.022 * sqrt((float(i) + 0.5) / 24.0);
        vec3 near = texture(uTexture0, vUv + reach * vec2(cos(angle) * size.y / size.x, sin(angle))).rgb;
        sum += near * smoothstep(0.72, 1.0, dot(near, vec3(0.3, 0.55, 0.15)));
    }
    return sum / 24.0;
}
float Bright(vec2 uv) { return dot(texture(uTexture0, uv).rgb, vec3(0.3, 0.59, 0.11)); }
// Looks along the edge that runs through here, if there is one, and takes what lies there on both sides.
vec3 Softened(vec3 color) {
    vec2 t = 1.0 / vec2(textureSize(uTexture0, 0));
    float here = dot(color, vec3(0.3, 0.59, 0.11));
    float a = Bright(vUv + vec2(-t.x, -t.y)), b = Bright(vUv + vec2(t.x, -t.y));
    float c = Bright(vUv + vec2(-t.x, t.y)), d = Bright(vUv + t);
    float low = min(here, min(min(a, b), min(c, d))), high = max(here, max(max(a, b), max(c, d)));
    if (high - low < 0.04) return color;
    vec2 along = vec2((c + d) - (a + b), (a + c) - (b + d));
    along /= min(abs(along.x), abs(along.y)) + max((a + b + c + d) * 0.03, 0.008);
    along = clamp(along, -6.0, 6.0) * t;
    vec3 near = 0.5 * (texture(uTexture0, vUv - along / 6.0).rgb + texture(uTexture0, vUv + along / 6.0).rgb);
    vec3 far = 0.5 * near + 0.25 * (texture(uTexture0, vUv - along * 0.5).rgb + texture(uTexture0, vUv + along * 0.5).rgb);
    float reached = dot(far, vec3(0.3, 0.59, 0.11));
    return reached < low || reached > high ? near : far;
}
void main() {
    vec2 c = vUv - 0.5;
    vec3 color = texture(uTexture0, vUv).rgb;
    if (uSmooth > 0.0) color = Softened(color);
    if (uBloom > 0.0) color += (1.0 - color) * Glow() * uBloom;
    oColor = vec4(color * (1.0 - uVignette * smoothstep(0.25, 0.75, dot(c, c) * 1.6)), 1.0);
}
)";

// Four pixels become one. Where nothing is there may be shadow on the ground.
inline const char* const ShrinkFragment = R"(
in vec2 vUv;
uniform sampler2D uTexture0;
uniform vec4 uCorners;  // ways on the ground for the picture's width and height
uniform vec4 uReach;
out vec4 oColor;
void main() {
    vec4 color = texture(uTexture0, vUv);
    vec2 point = uRange.xy + uCorners.xy * vUv.x + uCorners.zw * vUv.y;
    vec2 beyond = max(abs(point) - uReach.xy + uRange.z, 0.0), rim = min(vUv, 1.0 - vUv);
    float part = clamp(1.0 - (length(beyond) - uRange.z) / uRange.w, 0.0, 1.0);
    float shadow = part * part * 0.42 * clamp(min(rim.x, rim.y) * 14.0, 0.0, 1.0) * (1.0 - color.a);
    if (color.a == 0.0 && vUv.y > 0.667) shadow = 0.0;
    oColor = vec4(color.rgb / max(color.a + shadow, 0.001), color.a + shadow);
}
)";

}  // namespace engine::shaders

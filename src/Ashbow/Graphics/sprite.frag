#version 330

const int Text = 1, RadialFill = 2;

uniform sampler2D pages[16];

in vec2 place;
in vec2 within;
flat in vec4 spriteUv;
flat in vec4 spriteClip;
flat in vec4 spriteSoftness;
flat in vec4 spriteTexSt;
flat in vec4 spriteColor;
flat in vec4 spriteAdd;
flat in ivec2 spritePageAndKind;
flat in vec4 spriteExtra;

out vec4 result;

// This version of the language allows only constants as the index of a sampler.
#define PAGE(i) case i: return textureLod(pages[i], at / vec2(textureSize(pages[i], 0)), 0.0);

vec4 texel(vec2 at)
{
    switch (spritePageAndKind.x)
    {
        PAGE(0) PAGE(1) PAGE(2) PAGE(3) PAGE(4) PAGE(5) PAGE(6) PAGE(7)
        PAGE(8) PAGE(9) PAGE(10) PAGE(11) PAGE(12) PAGE(13) PAGE(14) PAGE(15)
    }
    return vec4(1.0);
}

// The picture at a point of the region (0 to 1, y up), never touching its neighbours on the page.
vec4 picture(vec2 at)
{
    if (spriteTexSt != vec4(1.0, 1.0, 0.0, 0.0)) at = fract(at * spriteTexSt.xy + spriteTexSt.zw);
    vec2 pixel = vec2(mix(spriteUv.x, spriteUv.z, at.x), mix(spriteUv.w, spriteUv.y, at.y));
    return texel(clamp(pixel, spriteUv.xy + 0.5, spriteUv.zw - 0.5));
}

// How much of a letter covers the pixel: the field holds the distance to its edge.
float letter(vec2 at, float texelsPerPixel)
{
    float inside = (picture(at).r - spriteExtra.x) * spriteExtra.y;
    float edge = max(texelsPerPixel, spriteExtra.z);
    return smoothstep(-0.5, 0.5, inside / edge);
}

float filled()
{
    float part = spriteExtra.z;
    if (part >= 1.0) return 1.0;
    if (spritePageAndKind.y == RadialFill)
    {
        vec2 ray = within - 0.5;
        float turn = atan(ray.x, ray.y) / 6.2831853;
        if (spriteExtra.w > 0.5) turn = -turn;
        return step(fract(turn), part);
    }
    int side = int(spriteExtra.w);
    float way = side < 2 ? within.x : within.y;
    if ((side & 1) == 1) way = 1.0 - way;
    return step(way, part);
}

void main()
{
    // The clip's four edges: sharp, or growing over their softness.
    vec4 inside = vec4(place - spriteClip.xy, spriteClip.zw - place);
    vec4 seen = clamp(inside / max(spriteSoftness, vec4(1e-4)), 0.0, 1.0);
    float cover = min(min(seen.x, seen.y), min(seen.z, seen.w));

    vec2 region = spriteUv.zw - spriteUv.xy;
    vec2 right = dFdx(within), down = dFdy(within);
    vec2 scale = region * spriteTexSt.xy;
    float texelsPerPixel = max(length(right * scale), length(down * scale));

    bool isText = spritePageAndKind.y == Text;
    if (!isText) cover *= filled();
    if (cover <= 0.0) discard;

    // Art is packed sharper than a small window shows it: take as many samples as keep every texel in sight.
    int samples = spritePageAndKind.x < 0 ? 1 : clamp(int(ceil(texelsPerPixel * 0.5 - 0.1)), 1, 4);
    vec4 sum = vec4(0.0);
    for (int y = 0; y < samples; y++)
        for (int x = 0; x < samples; x++)
        {
            vec2 offset = (vec2(x, y) + 0.5) / float(samples) - 0.5;
            vec2 at = within + offset.x * right + offset.y * down;
            if (isText) sum += vec4(letter(at, texelsPerPixel / float(samples)));
            else
            {
                vec4 one = picture(at);
                sum += vec4(one.rgb * one.a, one.a);
            }
        }
    sum /= float(samples * samples);
    if (sum.a <= 0.0) discard;

    vec3 color = sum.rgb / sum.a;
    if (!isText)
    {
        color = mix(color, vec3(dot(color, vec3(0.299, 0.587, 0.114))), spriteExtra.x);
        color = mix(color, color.bgr, spriteExtra.y);
    }
    color = color * spriteColor.rgb + spriteAdd.rgb * spriteAdd.a;
    float alpha = sum.a * spriteColor.a * cover;
    result = vec4(clamp(color, 0.0, 1.0) * alpha, alpha);
}

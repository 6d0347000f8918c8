// CLIP, EFFECTS, SHRUNK, LETTERS and PICTURES say what the drawn rectangles need; see SpriteShader.
uniform sampler2D pages[PAGES];

in vec2 place;
in vec2 within;
in vec2 spot;
flat in vec4 spriteRegion;
flat in vec4 spriteSteps;
flat in ivec4 spriteMode;
flat in vec4 spriteColor;
flat in vec4 spriteAdd;
flat in vec4 spriteClip;
flat in vec4 spriteExtra;

out vec4 result;

// This version of the language allows only constants as the index of a sampler.
#define PAGE(i) case i: return textureLod(pages[i], at / vec2(textureSize(pages[i], 0)), 0.0);

vec4 texel(vec2 at)
{
#if PAGES == 1
    return textureLod(pages[0], at / vec2(textureSize(pages[0], 0)), 0.0);
#else
    switch (spriteMode.x)
    {
        PAGE(0) PAGE(1) PAGE(2) PAGE(3) PAGE(4) PAGE(5) PAGE(6) PAGE(7)
        PAGE(8) PAGE(9) PAGE(10) PAGE(11) PAGE(12) PAGE(13) PAGE(14) PAGE(15)
    }
    return vec4(1.0);
#endif
}

// The picture at some texels from this spot, never touching its neighbours on the page.
vec4 picture(vec2 offset)
{
    vec2 at = spot + offset;
#if EFFECTS
    // Strips repeat sideways: samples above their upper edge must not come from the lower one.
    if (spriteMode.w == 1) at = vec2(mod(at.x, spriteRegion.z), mod(spot.y, spriteRegion.w) + offset.y);
#endif
    return texel(spriteRegion.xy + clamp(at, vec2(0.5), spriteRegion.zw - 0.5));
}

// Premultiplied colour of a picture; for letters, whose page holds the distance to the edge, how much they cover.
vec4 sampled(vec2 offset)
{
    vec4 one = picture(offset);
#if LETTERS
#if PICTURES
    if (spriteMode.y == Text)
#endif
        return vec4(smoothstep(-0.5, 0.5, (one.r - spriteExtra.x) * spriteExtra.y));
#endif
#if PICTURES
    if (spriteMode.x < 0) return vec4(1.0);
    return vec4(one.rgb * one.a, one.a);
#endif
}

#if EFFECTS
float filled()
{
    float part = spriteExtra.z;
    if (part >= 1.0 || spriteMode.y == Text) return 1.0;
    if (spriteMode.y == RadialFill)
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

// The colours of a champion: the same paper one step darker. Only what is bright and saturated is a light, and turns to gold.
vec3 crowned(vec3 color)
{
    float most = max(color.r, max(color.g, color.b));
    float saturation = 1.0 - min(color.r, min(color.g, color.b)) / max(most, 1e-4);
    float light = smoothstep(0.86, 0.93, most) * smoothstep(0.3, 0.36, saturation);
    return mix(color * 0.76, vec3(1.0, 0.78, 0.27) * most, light);
}

vec3 changed(vec4 sum)
{
    vec3 color = sum.rgb;
    if (spriteMode.y == Text) return color;
    color = mix(color, vec3(dot(color, vec3(0.299, 0.587, 0.114))), spriteExtra.x);
    if (spriteExtra.y <= 0.0 || sum.a <= 0.0) return color;
    return mix(color, crowned(color / sum.a) * sum.a, spriteExtra.y);
}
#endif

void main()
{
#if SHRUNK
    // Art is packed sharper than a small window shows it: enough samples keep every texel in sight.
    vec4 sum = vec4(0.0);
    int samples = spriteMode.z;
    for (int y = 0; y < samples; y++)
        for (int x = 0; x < samples; x++)
        {
            vec2 way = (vec2(x, y) + 0.5) / float(samples) - 0.5;
            sum += sampled(way.x * spriteSteps.xy + way.y * spriteSteps.zw);
        }
    sum /= float(samples * samples);
#else
    vec4 sum = sampled(vec2(0.0));
#endif

    float alpha = spriteColor.a;
#if EFFECTS
    alpha *= filled();
    sum.rgb = changed(sum) * spriteColor.rgb + spriteAdd.rgb * (spriteAdd.a * sum.a);
    sum.rgb = min(sum.rgb, sum.aaa);
#else
    sum.rgb *= spriteColor.rgb;
#endif
#if CLIP
    if (any(lessThanEqual(vec4(place - spriteClip.xy, spriteClip.zw - place), vec4(0.0)))) alpha = 0.0;
#endif
    result = sum * alpha;
}

#version 330

// The corner of the rectangle, 0 or 1 each; everything else comes once for each rectangle (SpriteInstance).
layout(location = 0) in vec2 corner;
layout(location = 1) in vec4 cornerAndAxisX;
layout(location = 2) in vec2 axisY;
layout(location = 3) in vec4 uv;
layout(location = 4) in vec4 clip;
layout(location = 5) in vec4 softness;
layout(location = 6) in vec4 texSt;
layout(location = 7) in vec4 color;
layout(location = 8) in vec4 add;
layout(location = 9) in vec2 pageAndKind;
layout(location = 10) in vec4 extra;

uniform vec2 canvas;

out vec2 place;
out vec2 within;
flat out vec4 spriteUv;
flat out vec4 spriteClip;
flat out vec4 spriteSoftness;
flat out vec4 spriteTexSt;
flat out vec4 spriteColor;
flat out vec4 spriteAdd;
flat out ivec2 spritePageAndKind;
flat out vec4 spriteExtra;

void main()
{
    place = cornerAndAxisX.xy + corner.x * cornerAndAxisX.zw + corner.y * axisY;
    within = corner;
    spriteUv = uv;
    spriteClip = clip;
    spriteSoftness = softness;
    spriteTexSt = texSt;
    spriteColor = color;
    spriteAdd = add;
    spritePageAndKind = ivec2(pageAndKind);
    spriteExtra = extra;
    gl_Position = vec4(place * 2.0 / canvas, 0.0, 1.0);
}

// The corner of the rectangle, 0 or 1 each; everything else comes once for each rectangle (SpriteInstance).
layout(location = 0) in vec2 corner;
layout(location = 1) in vec4 cornerAndAxisX;
layout(location = 2) in vec2 axisY;
layout(location = 3) in vec4 uv;
layout(location = 4) in vec4 clip;
layout(location = 5) in vec4 texSt;
layout(location = 6) in vec4 color;
layout(location = 7) in vec4 add;
layout(location = 8) in vec2 pageAndKind;
layout(location = 9) in vec4 extra;

uniform vec2 canvas;
uniform float pixelsPerUnit;

out vec2 place;                 // on the canvas
out vec2 within;                // of the rectangle, 0 to 1, y up
out vec2 spot;                  // texels from the top left of the picture's region
flat out vec4 spriteRegion;     // left, top, width, height on the page
flat out vec4 spriteSteps;      // texels from one pixel of the screen to the next on its right, and above
flat out ivec4 spriteMode;      // page, kind, samples a pixel in each direction, whether the picture repeats
flat out vec4 spriteColor;
flat out vec4 spriteAdd;
flat out vec4 spriteClip;
flat out vec4 spriteExtra;

void main()
{
    vec2 axisX = cornerAndAxisX.zw;
    place = cornerAndAxisX.xy + corner.x * axisX + corner.y * axisY;
    within = corner;

    vec2 region = uv.zw - uv.xy;
    vec2 at = corner * texSt.xy + texSt.zw;
    spot = vec2(at.x, 1.0 - at.y) * region;
    spriteRegion = vec4(uv.xy, region);

    // The way back from the screen to the picture is the same all over the rectangle.
    float area = (axisX.x * axisY.y - axisX.y * axisY.x) * pixelsPerUnit;
    vec4 back = abs(area) > 1e-6 ? vec4(axisY.y, -axisX.y, -axisY.x, axisX.x) / area : vec4(0.0);
    spriteSteps = back * texSt.xyxy * vec4(region.x, -region.y, region.x, -region.y);
    float texelsPerPixel = max(length(spriteSteps.xy), length(spriteSteps.zw));

#if SHRUNK
    int samples = pageAndKind.x < 0.0 ? 1 : clamp(int(ceil((texelsPerPixel - 0.2) * 0.5)), 1, 4);
#else
    int samples = 1;
#endif
    bool repeats = texSt != vec4(1.0, 1.0, 0.0, 0.0);
    spriteMode = ivec4(int(pageAndKind.x), int(pageAndKind.y), samples, int(repeats));
    spriteColor = color;
    spriteAdd = add;
    spriteClip = clip;
    spriteExtra = extra;
    // Letters: how steep the edge is between inside and outside.
    if (spriteMode.y == Text) spriteExtra.y /= max(texelsPerPixel / float(samples), extra.z);
    gl_Position = vec4(place * 2.0 / canvas, 0.0, 1.0);
}

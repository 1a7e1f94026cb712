#version 330 core

layout(std140) uniform Frame
{
    mat4 u_viewProjection;
    vec4 u_eye;      // w: the world's time
    vec4 u_forward;
GLOBALS};

uniform samplerBuffer u_data;
uniform sampler2D u_texture;

float Grey(vec3 color)
{
    return dot(color, vec3(0.30, 0.59, 0.11));
}

vec3 Faded(vec3 color)
{
    return mix(color, vec3(Grey(color)), _Grey.x);
}

float Ramp(vec2 ramp, float height)
{
    float part = ramp.x == ramp.y ? 0.0 : clamp((height - ramp.x) / (ramp.y - ramp.x), 0.0, 1.0);
    return part * part * (3.0 - 2.0 * part);
}

// The air over a point of the room: the colour of its fog and how much of it there is. Distance dims into the fog's own
// colour, the depth below the floor into the background, and high things into whatever hangs above. Each ramp holds the
// heights at which a fog begins and at which it hides everything.
vec4 FogAt(vec3 world)
{
    float far = 1.0 - clamp(_CustomFogTerm1.x * distance(world, u_eye.xyz) + _CustomFogTerm2.x, 0.0, 1.0);
    float low = Ramp(_VerticalFogRamp.xy, world.y);
    float high = Ramp(_ReverseVerticalFogRamp.xy, world.y) * _ReverseVerticalFogColor.a;
    vec3 color = mix(mix(_FogColor.rgb, _ReverseVerticalFogColor.rgb, high), _CameraBackgroundColor.rgb, low);
    return vec4(color, 1.0 - (1.0 - far) * (1.0 - low) * (1.0 - high));
}

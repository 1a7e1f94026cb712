#version 330 core

layout(std140) uniform Frame
{
    mat4 u_viewProjection;
    vec4 u_eye;      // w: the world's time
    vec4 u_forward;
GLOBALS};

uniform samplerBuffer u_data;
uniform sampler2D u_texture;

// How much of the background's colour lies over a point of the room: it grows with the distance, and below the floor,
// where the first number of the ramp is the height of full fog and the second that of none.
float FogAt(vec3 world)
{
    float far = 1.0 - clamp(_CustomFogTerm1.x * distance(world, u_eye.xyz) + _CustomFogTerm2.x, 0.0, 1.0);
    float low = _VerticalFogRamp.x == _VerticalFogRamp.y ? 0.0 : 1.0 - smoothstep(_VerticalFogRamp.x, _VerticalFogRamp.y, world.y);
    return 1.0 - (1.0 - far) * (1.0 - low);
}

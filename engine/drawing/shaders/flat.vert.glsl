layout(location = 0) in vec3 a_position;
layout(location = 1) in vec2 a_uv;
layout(location = 2) in vec4 a_color;
layout(location = 3) in vec4 a_look;

out vec2 v_uv;
out vec4 v_color;
flat out vec4 v_look;
out vec4 v_fog;

void main()
{
    v_uv = a_uv;
    v_color = vec4(a_color.rgb * a_color.a, a_color.a);
    v_look = a_look;
    // Distance fields keep their blur where others keep their fog.
    v_fog = a_look.z > 0.0 && a_look.w == 0.0 ? FogAt(a_position) * vec4(1.0, 1.0, 1.0, a_look.z) : vec4(0.0);
    // Light that is only added fades in the fog; what covers takes the fog's colour.
    v_fog.rgb *= 1.0 - a_look.y;
    gl_Position = u_viewProjection * vec4(a_position, 1.0);
}

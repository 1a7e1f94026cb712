layout(location = 0) in vec3 a_position;
layout(location = 1) in vec4 a_normal;
layout(location = 2) in vec4 a_hull;
layout(location = 3) in vec4 a_color;
layout(location = 4) in vec2 a_uv;
layout(location = 5) in vec4 a_bones;
layout(location = 6) in vec4 a_weights;

uniform int u_instances;
uniform float u_outline;

out vec3 v_world;
out vec3 v_normal;
out vec4 v_color;
out vec2 v_uv;
out float v_fog;
flat out int v_material;

void main()
{
    int at = u_instances + gl_InstanceID * 4;
    vec4 about = texelFetch(u_data, at + 3);
    vec4 x = vec4(0.0), y = vec4(0.0), z = vec4(0.0);
    if (about.y < 0.0)
    {
        x = texelFetch(u_data, at);
        y = texelFetch(u_data, at + 1);
        z = texelFetch(u_data, at + 2);
    }
    else
    {
        for (int i = 0; i < 4; i++)
        {
            if (a_weights[i] == 0.0) continue;
            int bone = int(about.y) + int(a_bones[i]) * 3;
            x += texelFetch(u_data, bone) * a_weights[i];
            y += texelFetch(u_data, bone + 1) * a_weights[i];
            z += texelFetch(u_data, bone + 2) * a_weights[i];
        }
    }

    vec4 position = vec4(a_position, 1.0);
    vec3 normal = u_outline > 0.0 ? a_hull.xyz : a_normal.xyz;
    v_world = vec3(dot(x, position), dot(y, position), dot(z, position));
    v_normal = normalize(vec3(dot(x.xyz, normal), dot(y.xyz, normal), dot(z.xyz, normal)));
    // As wide near as far, but never so wide that a small figure drowns in it.
    if (u_outline > 0.0) v_world += v_normal * min(u_outline * dot(v_world - u_eye.xyz, u_forward.xyz), 0.05);
    v_color = a_color;
    v_uv = a_uv;
    v_fog = FogAt(v_world);
    v_material = int(about.x);
    gl_Position = u_viewProjection * vec4(v_world, 1.0);
}

layout(location = 0) in vec3 a_position;
layout(location = 1) in vec4 a_normal;
layout(location = 2) in vec4 a_hull;
layout(location = 3) in vec4 a_color;     // alpha: 1 - glow
layout(location = 4) in vec2 a_uv;
layout(location = 5) in vec4 a_bones;
layout(location = 6) in vec4 a_weights;

uniform int u_instances;
uniform float u_outline;

out vec3 v_world;
out vec3 v_normal;
out vec4 v_color;               // alpha: how much shines by itself
out vec2 v_uv;
out vec4 v_fog;
flat out vec4 v_surface;        // rim, ambient power, alpha, place of the material

// Three long waves that cross: from -1 in a trough to 1 on a crest.
float Wave(vec2 place)
{
    float time = u_eye.w;
    return (sin(place.x * 0.55 + time * 0.9) + sin(place.y * 0.7 - time * 0.65) + sin((place.x + place.y) * 0.95 + time * 1.3)) / 3.0;
}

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

    if (_DebugObjectSpaceNormals.x > 0.0) v_normal = a_normal.xyz;

    int material = int(about.x);
    vec4 main = texelFetch(u_data, material);
    vec4 power = texelFetch(u_data, material + 4);
    vec4 place = texelFetch(u_data, material + 5);
    vec4 shares = texelFetch(u_data, material + 7);    // rim, prop, glow, fog
    v_color = vec4(a_color.rgb * main.rgb * mix(vec3(1.0), _PropColor.rgb, shares.y), max(shares.z, 1.0 - a_color.a));
    v_uv = a_uv * place.xy + place.zw;
    v_fog = FogAt(v_world) * vec4(1.0, 1.0, 1.0, shares.w);
    if (shares.x > 2.5)
    {
        v_uv.x = Wave(v_world.xz);
        v_world.y += v_uv.x * power.x;
    }
    v_surface = vec4(shares.x, power.y, power.z * main.a, about.x);
    gl_Position = u_viewProjection * vec4(v_world, 1.0);
}

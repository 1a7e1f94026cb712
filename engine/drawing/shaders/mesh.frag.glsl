in vec3 v_world;
in vec3 v_normal;
in vec4 v_color;     // alpha: 1 - glow
in vec2 v_uv;
in float v_fog;
flat in int v_material;

uniform float u_outline;

out vec4 o_color;

// Light from the open sky above, from the depth below, and from the sun, which wraps softly around.
vec3 RoomLight(vec3 normal)
{
    float up = normal.y * 0.5 + 0.5;
    vec3 depth = mix(_AmbientColor.rgb, _CameraBackgroundColor.rgb, 0.55) * 0.62;
    vec3 sky = _AmbientColor.rgb * 1.08;
    float sun = clamp(dot(normal, -_SunOrientation.xyz) * 0.75 + 0.25, 0.0, 1.0);
    return mix(depth, sky, up) + _SunColor.rgb * (_SunIntensity.x * sun);
}

// The hero's light is warm close by; where it does not reach, the room is a little darker than it would be.
vec3 InHeroLight(vec3 light, vec3 normal)
{
    vec3 way = _HeroLightWorldPos.xyz - v_world;
    float distance = length(way);
    float near = clamp(1.0 - distance / max(_HeroLightRange.x, 0.001), 0.0, 1.0);
    float facing = clamp(dot(normal, way / max(distance, 0.001)) * 0.6 + 0.4, 0.0, 1.0);
    float focus = 1.0 - 0.35 * min(_HeroLightIntensity.x, 1.0) * (1.0 - smoothstep(0.0, 0.4, near));
    return light * focus + _HeroLightColor.rgb * (_HeroLightIntensity.x * near * near * facing);
}

void main()
{
    vec4 main = texelFetch(u_data, v_material);
    vec4 power = texelFetch(u_data, v_material + 4);
    vec4 shares = texelFetch(u_data, v_material + 7);    // rim, prop, glow, fog
    vec4 place = texelFetch(u_data, v_material + 5);
    vec4 texel = texture(u_texture, v_uv * place.xy + place.zw);

    vec3 normal = normalize(v_normal);
    vec3 base = v_color.rgb * main.rgb * texel.rgb * mix(vec3(1.0), _PropColor.rgb, shares.y);
    vec3 light = InHeroLight(RoomLight(normal) * power.y, normal);
    if (shares.x > 0.0)
    {
        // Figures keep their own colours in any room: the less they take of its light's colour, the better they stand out.
        float bright = dot(light, vec3(0.35, 0.45, 0.2));
        light = mix(vec3(0.22 + bright * 0.95), light, _CharacterVertexColorContribution.x);
    }
    vec3 color = base * mix(light, vec3(1.0), max(shares.z, 1.0 - v_color.a));

    if (u_outline > 0.0) color = base * color * 0.3 + _CameraBackgroundColor.rgb * 0.12;
    else if (shares.x > 0.0)
    {
        vec4 inner = texelFetch(u_data, v_material + 2);
        vec4 outer = texelFetch(u_data, v_material + 3);
        float edge = 1.0 - clamp(dot(normal, normalize(u_eye.xyz - v_world)), 0.0, 1.0);
        float rim = pow(edge, power.x);
        if (shares.x > 1.5)
        {
            vec4 flood = mix(inner, outer, edge);
            color = mix(color, flood.rgb * (0.6 + 0.45 * rim + 0.4 * dot(color, vec3(0.333))), flood.a * mix(0.5, 1.0, rim));
        }
        else color += mix(inner.rgb * inner.a, outer.rgb * outer.a, edge) * rim;
    }

    // Strong light bends towards white instead of breaking off there.
    vec3 over = max(color - 0.75, 0.0);
    color = min(color, 0.75) + 0.25 * (1.0 - exp(-over * 2.6));

    vec4 tint = texelFetch(u_data, v_material + 1);
    color = mix(color, tint.rgb, tint.a);
    color = mix(color, _CameraBackgroundColor.rgb, v_fog * shares.w);
    float alpha = power.z * main.a * texel.a;
    o_color = vec4(color * alpha, alpha);
}

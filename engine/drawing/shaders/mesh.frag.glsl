in vec3 v_world;
in vec3 v_normal;
in vec4 v_color;
in vec2 v_uv;
flat in int v_material;

out vec4 o_color;

void main()
{
    vec4 main = texelFetch(u_data, v_material);
    vec4 tint = texelFetch(u_data, v_material + 1);
    vec4 power = texelFetch(u_data, v_material + 4);
    vec4 shares = texelFetch(u_data, v_material + 7);

    vec3 normal = normalize(v_normal);
    vec3 base = v_color.rgb * main.rgb;
    float sun = max(dot(normal, -_SunOrientation.xyz) * 0.5 + 0.5, 0.0);
    vec3 light = _AmbientColor.rgb + _SunColor.rgb * _SunIntensity.x * sun * sun;
    vec3 toHero = _HeroLightWorldPos.xyz - v_world;
    float near = max(1.0 - length(toHero) / max(_HeroLightRange.x, 0.001), 0.0);
    light += _HeroLightColor.rgb * _HeroLightIntensity.x * near * near * (0.5 + 0.5 * dot(normal, normalize(toHero)));
    vec3 color = mix(base * light, base, shares.z);
    color = mix(color, tint.rgb, tint.a);
    color = mix(color, _CameraBackgroundColor.rgb, FogAt(v_world) * shares.w);
    float alpha = power.z * main.a;
    o_color = vec4(color * alpha, alpha);
}

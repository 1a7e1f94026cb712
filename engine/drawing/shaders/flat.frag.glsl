in vec2 v_uv;
in vec4 v_color;
flat in vec3 v_look;
in vec4 v_fog;

out vec4 o_color;

void main()
{
    vec4 texel = texture(u_texture, v_uv);
    if (v_look.z > 0.5)
    {
        float soft = max(fwidth(texel.a) * 0.7, 0.001);
        texel = vec4(smoothstep(0.5 - soft, 0.5 + soft, texel.a));
    }
    vec4 color = texel * v_color;
    color.rgb = mix(color.rgb, vec3(dot(color.rgb, vec3(0.30, 0.59, 0.11))), v_look.x);
    color.rgb = mix(color.rgb, v_fog.rgb * color.a, v_fog.a);
    color.a *= 1.0 - v_look.y;
    o_color = color;
}

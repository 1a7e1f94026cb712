in vec2 v_uv;
in vec4 v_color;
flat in vec4 v_look;
in vec4 v_fog;

out vec4 o_color;

const float FieldTexels = 24.0;

// How much of a pixel a shape covers whose distance field the texture holds. Four looks a pixel keep small text clean.
float Covered()
{
    vec2 right = dFdx(v_uv), down = dFdy(v_uv);
    vec2 size = vec2(textureSize(u_texture, 0));
    float pixel = sqrt(0.5 * (dot(right * size, right * size) + dot(down * size, down * size))) / FieldTexels;
    float soft = max(pixel * 0.6, 0.004) + v_look.z;
    vec2 a = 0.125 * right + 0.375 * down, b = 0.375 * right - 0.125 * down;
    vec4 near = vec4(texture(u_texture, v_uv + a).a, texture(u_texture, v_uv - a).a, texture(u_texture, v_uv + b).a, texture(u_texture, v_uv - b).a);
    return dot(clamp((near - v_look.w) / soft + 0.5, 0.0, 1.0), vec4(0.25));
}

void main()
{
    vec4 texel = texture(u_texture, v_uv);
    if (v_look.w > 0.998) texel = texel.aaaa;
    else if (v_look.w > 0.0) texel = vec4(Covered());
    if (v_look.x > 0.0 && v_look.x < 0.9) texel.rgb = vec3(min(Grey(texel.rgb) * 1.3, texel.a));
    vec4 color = texel * v_color;
    if (v_look.x > 0.9) color.rgb = vec3(Grey(color.rgb));
    color.rgb = mix(color.rgb, v_fog.rgb * color.a, v_fog.a);
    color.a *= 1.0 - v_look.y;
    // A grain finer than one step of colour keeps long gradients free of bands.
    float grain = fract(52.98 * fract(dot(gl_FragCoord.xy, vec2(0.0671, 0.00584)))) - 0.5;
    o_color = vec4(Faded(color.rgb) + grain * color.a / 255.0, color.a);
}

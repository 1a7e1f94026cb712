in vec3 v_world;
in vec3 v_normal;
in vec4 v_color;
in vec2 v_uv;
in vec4 v_fog;
flat in vec4 v_surface;

uniform float u_outline;

out vec4 o_color;

// Light from the open sky above, from the depth below, and from the sun, which wraps softly around.
vec3 RoomLight(vec3 normal)
{
    vec3 depth = mix(_AmbientColor.rgb, _CameraBackgroundColor.rgb, 0.55) * 0.62;
    vec3 sky = _AmbientColor.rgb * 1.08;
    float sun = clamp(dot(normal, -_SunOrientation.xyz) * 0.75 + 0.25, 0.0, 1.0);
    return mix(depth, sky, normal.y * 0.5 + 0.5) + _SunColor.rgb * (_SunIntensity.x * sun);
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

// What the state of a figure does to its colours: lit edges, or a flood over all of it.
vec3 InState(vec3 color, vec3 normal)
{
    int material = int(v_surface.w);
    vec4 inner = texelFetch(u_data, material + 2);
    vec4 outer = texelFetch(u_data, material + 3);
    vec4 tint = texelFetch(u_data, material + 1);
    float edge = 1.0 - clamp(dot(normal, normalize(u_eye.xyz - v_world)), 0.0, 1.0);
    float rim = pow(edge, texelFetch(u_data, material + 4).x);
    vec4 flood = mix(inner, outer, edge);
    // A colour stays at the edges and leaves a figure its own; the white of a blow covers all of it.
    float cover = mix(smoothstep(0.35, 0.75, edge), 1.0, smoothstep(0.6, 0.95, min(flood.r, min(flood.g, flood.b))));
    if (v_surface.x > 1.5) color = mix(color, flood.rgb * (0.6 + 0.45 * rim + 0.4 * dot(color, vec3(0.333))), flood.a * cover);
    else color += flood.rgb * (flood.a * rim);
    return mix(color, tint.rgb, tint.a);
}

// Faces as flat as those of stones, two tones by height, and here and there a glint.
vec3 Sea()
{
    int material = int(v_surface.w);
    vec4 crest = texelFetch(u_data, material + 1);
    vec4 glint = texelFetch(u_data, material + 2);
    vec3 normal = normalize(cross(dFdx(v_world), dFdy(v_world)));
    normal *= sign(normal.y);
    vec3 eye = normalize(u_eye.xyz - v_world);
    float shine = pow(max(dot(reflect(_SunOrientation.xyz, normal), eye), 0.0), 8.0);
    vec3 base = mix(v_color.rgb, crest.rgb, smoothstep(-0.2, 1.1, v_uv.x + (normal.x + normal.z) * 1.6) * crest.a);
    vec3 light = InHeroLight(RoomLight(normal), normal);
    return base * mix(light, vec3(1.0), v_color.a) + glint.rgb * (glint.a * 0.3 * shine);
}

// Figures at the two places that are spared keep their colours.
vec3 FadedAround(vec3 color)
{
    if (_Grey.y <= 0.0 || v_surface.x <= 0.0) return Faded(color);
    float away = min(distance(v_world.xz, _Spared.xy), distance(v_world.xz, _Spared.zw));
    return mix(color, Faded(color), smoothstep(_Grey.y * 0.85, _Grey.y, away));
}

void main()
{
    if (v_surface.x > 2.5)
    {
        o_color = vec4(Faded(mix(Sea(), v_fog.rgb, v_fog.a)), 1.0);
        return;
    }
    vec4 texel = texture(u_texture, v_uv);
    vec3 base = v_color.rgb * texel.rgb;
    vec3 color;
    if (u_outline > 0.0) color = base * base * 0.25 + _CameraBackgroundColor.rgb * 0.12;
    else
    {
        vec3 normal = normalize(v_normal);
        vec3 light = InHeroLight(RoomLight(normal) * v_surface.y, normal);
        if (v_surface.x > 0.0)
        {
            // Figures keep their own colours in any room: the less they take of its light's colour, the better they stand out.
            float bright = dot(light, vec3(0.35, 0.45, 0.2));
            light = mix(vec3(0.3 + bright * 0.9), light, _CharacterVertexColorContribution.x);
        }
        color = base * mix(light, vec3(1.0), v_color.a);
        // Strong light bends towards white instead of breaking off there.
        vec3 over = max(color - 0.75, 0.0);
        color = min(color, 0.75) + 0.25 * (1.0 - exp(-over * 2.6));
        if (v_surface.x > 0.0) color = InState(color, normal);
        // The room steps back behind its inhabitants, even those of its own colour: the louder a stone, the more it is hushed.
        else
        {
            float loud = max(color.r, max(color.g, color.b)) - min(color.r, min(color.g, color.b));
            color = mix(color, vec3(dot(color, vec3(0.3, 0.5, 0.2))), (0.06 + 0.42 * loud) * (1.0 - v_color.a)) * 0.96;
        }
    }
    color = mix(color, v_fog.rgb, v_fog.a);
    if (_DebugObjectSpaceNormals.x + _DebugWorldSpaceNormals.x > 0.0 && u_outline == 0.0) color = normalize(v_normal) * 0.5 + 0.5;
    float alpha = v_surface.z * texel.a;
    o_color = vec4(FadedAround(color) * alpha, alpha);
}

namespace Zuvivi.Engine;

/// <summary>The text of all shaders. Pictures and results are premultiplied; the tint isn't.</summary>
internal static class ShaderText
{
    public const string Vertex = """
        #version 330 core
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 uv;
        layout(location = 2) in vec4 color;
        uniform vec4 view;
        out vec2 at;
        out vec2 world;
        out vec4 tint;
        void main()
        {
            at = uv;
            world = position;
            tint = color;
            gl_Position = vec4(position * view.xy + view.zw, 0.0, 1.0);
        }
        """;

    private const string Begin = """
        #version 330 core
        uniform sampler2D picture;
        uniform vec4 clip;
        in vec2 at;
        in vec2 world;
        in vec4 tint;
        out vec4 result;

        const vec3 weights = vec3(0.3, 0.59, 0.11);

        vec4 tinted() { return texture(picture, at) * vec4(tint.rgb * tint.a, tint.a); }

        // Turns the hue by an angle, then sets the colour's strength and its brightness.
        vec3 changed(vec3 color, float turn, float saturation, float brightness)
        {
            if (turn != 0.0)
            {
                const vec3 axis = vec3(0.57735027);
                float c = cos(turn);
                color = color * c + cross(axis, color) * sin(turn) + axis * dot(axis, color) * (1.0 - c);
            }
            return mix(vec3(dot(color, weights)), color, saturation) * brightness;
        }

        // 10 is all white and -1 all black, whatever the picture.
        vec3 valued(vec3 color, float alpha, float value)
        {
            color = clamp(color * clamp(value, 0.0, 10.0), 0.0, alpha);
            return mix(color, vec3(alpha), clamp((value - 2.0) / 8.0, 0.0, 1.0));
        }

        """;

    private const string ClipPart = """

        float shown()
        {
            vec2 off = abs(world - clip.xy);
            if (clip.w == 0.0)
            {
                float edge = length(off) - clip.z;
                return clamp(0.5 - edge / max(fwidth(edge), 1e-6), 0.0, 1.0);
            }
            return off.x <= clip.z && off.y <= clip.w ? 1.0 : 0.0;
        }
        void main() { result = look() * shown(); }
        """;

    private const string NoClipPart = "\nvoid main() { result = look(); }\n";

    public static string Fragment(ShaderKind kind, bool clips) => Begin + Look(kind) + (clips ? ClipPart : NoClipPart);

    private static string Look(ShaderKind kind) => kind switch
    {
        ShaderKind.Board => """
            uniform vec4 _Hue; uniform vec4 _Saturation; uniform vec4 _Value;
            vec4 look()
            {
                vec4 c = texture(picture, at);
                float turn = (tint.r - 1.0) * 6.2831853 + radians(_Hue.x);
                vec3 rgb = changed(c.rgb, turn, tint.g * 2.0 * _Saturation.x, tint.b * 2.0);
                return vec4(valued(rgb, c.a, _Value.x), c.a) * tint.a;
            }
            """,
        ShaderKind.Hsv => """
            uniform vec4 _Hue; uniform vec4 _Saturation; uniform vec4 _Value;
            vec4 look()
            {
                vec4 c = tinted();
                return vec4(valued(changed(c.rgb, radians(_Hue.x), _Saturation.x, 1.0), c.a, _Value.x), c.a);
            }
            """,
        ShaderKind.Gray => """
            uniform vec4 _GrayColor;
            vec4 look()
            {
                vec4 c = texture(picture, at) * tint.a;
                return vec4(vec3(dot(c.rgb, weights)) * _GrayColor.rgb, c.a) * _GrayColor.a;
            }
            """,
        ShaderKind.Flash => """
            uniform vec4 _FlashColor; uniform vec4 _FlashAmount;
            vec4 look() { vec4 c = tinted(); return vec4(mix(c.rgb, _FlashColor.rgb * c.a, _FlashAmount.x), c.a); }
            """,
        ShaderKind.Black => "vec4 look() { return vec4(0.0, 0.0, 0.0, texture(picture, at).a * tint.a); }",
        ShaderKind.Blur => """
            uniform vec4 _DownSampleValue; uniform vec4 pass;
            vec4 look()
            {
                vec2 texel = _DownSampleValue.x / vec2(textureSize(picture, 0));
                if (pass.x < 0.5)
                    return tint.a * 0.25 * (texture(picture, at + texel * vec2(0.5, 0.5)) + texture(picture, at + texel * vec2(-0.5, 0.5))
                        + texture(picture, at + texel * vec2(0.5, -0.5)) + texture(picture, at + texel * vec2(-0.5, -0.5)));
                vec2 way = pass.x < 1.5 ? vec2(0.0, texel.y) : vec2(texel.x, 0.0);
                return tint.a * (texture(picture, at) * 0.324
                    + (texture(picture, at + way) + texture(picture, at - way)) * 0.232
                    + (texture(picture, at + way * 2.0) + texture(picture, at - way * 2.0)) * 0.0855
                    + (texture(picture, at + way * 3.0) + texture(picture, at - way * 3.0)) * 0.0205);
            }
            """,
        ShaderKind.FlowLight => """
            uniform vec4 _FlowLightOffset; uniform vec4 _IsOpenFlowLight;
            vec4 look()
            {
                vec4 c = tinted();
                float away = abs(at.x + at.y * 0.4 - _FlowLightOffset.x);
                return vec4(min(c.rgb + c.a * 0.6 * _IsOpenFlowLight.x * smoothstep(0.12, 0.0, away), vec3(c.a)), c.a);
            }
            """,
        ShaderKind.Water => Water,
        _ => """
            uniform vec4 _Additive;
            vec4 look() { vec4 c = tinted(); return vec4(c.rgb, c.a * (1.0 - _Additive.x)); }
            """,
    };

    // The picture tells how far the shore is: 0 on land, 1 one unit out.
    private const string Water = """
        uniform vec4 u_time; uniform vec4 _Near; uniform vec4 _Far; uniform vec4 target;

        float chance(vec2 cell) { return fract(sin(dot(cell, vec2(12.9898, 78.233))) * 43758.5453); }

        // Short pale strokes that come, drift a little and go, at most one to a cell.
        float strokes()
        {
            vec2 size = vec2(1.5, 0.62);
            vec2 place = world / size;
            place.x += floor(place.y) * 0.37;
            vec2 cell = floor(place);
            float luck = chance(cell);
            if (luck < 0.62)
                return 0.0;
            float life = fract(u_time.x * 0.06 + luck * 17.0);
            vec2 p = (place - cell - 0.5) * size;
            p -= vec2((chance(cell + 3.1) - 0.5) * 0.5 + (life - 0.5) * 0.3, (chance(cell + 7.7) - 0.5) * 0.2);
            float reach = 0.2 + 0.16 * chance(cell + 1.3);
            float line = abs(p.y - 0.03 * sin(p.x * 14.0 + luck * 40.0));
            float thick = 0.016 * (1.0 - smoothstep(reach * 0.5, reach, abs(p.x)));
            float soft = fwidth(world.y) + 0.004;
            return (1.0 - smoothstep(thick, thick + soft, line)) * step(abs(p.x), reach) * sin(life * 3.1415927);
        }

        vec4 look()
        {
            float away = texture(picture, at).r;
            float slope = clamp(0.5 + dot(gl_FragCoord.xy / target.xy - 0.5, vec2(0.62, -0.5)), 0.0, 1.0);
            vec3 color = mix(_Near.rgb, _Far.rgb, slope);
            float breath = sin(u_time.x * 0.9 + world.x * 0.35) * 0.025;
            float soft = fwidth(world.y) * 1.5;
            float inner = 1.0 - smoothstep(0.30 + breath, 0.30 + breath + soft, away);
            float outer = 1.0 - smoothstep(0.56 + breath * 1.6, 0.56 + breath * 1.6 + soft, away);
            color = mix(color, vec3(0.92, 1.0, 1.0), outer * 0.20 + inner * 0.22);
            color = mix(color, vec3(0.92, 1.0, 1.0), strokes() * (1.0 - outer) * 0.34);
            return vec4(color, 1.0) * tint.a;
        }
        """;
}

/*
 * Places the glyphs of a layout in the look's box and hands them to the brush as textured quads.
 * Draw makes one or two passes over the same glyphs: an outline or shadow in one flat colour if
 * the look has one, then the fill. A pass settles on one raster size, walks the lines from the
 * points that LineStart gives, and asks the atlas for a picture per glyph. Glyph positions in the
 * layout are in ems and pictures are measured in pixels, so each is scaled separately.
 */
namespace Zuvivi.Engine;

/// <summary>
/// Draws laid-out texts from the glyph atlas. An upright text at its rasterised size snaps to whole pixels; a rotated or scaling one
/// stretches the glyphs it has.
/// </summary>
internal static class TextPainter
{
    private const float ShadowDrop = 0.07f;

    /// <param name="sharpness">Pixels to a unit that the pictures are drawn for.</param>
    public static void Draw(WidgetBrush brush, TextLayout layout, in TextLook look, float sharpness)
    {
        // All outlines and shadows come first, or they would cover the neighbouring letter.
        if (look.Effect == TextEffect.Outline)
            Pass(brush, layout, look, sharpness, look.EffectColor, look.EffectWidth, default);
        else if (look.Effect == TextEffect.Shadow)
            Pass(brush, layout, look, sharpness, look.EffectColor, 0, new Vector2(0, -ShadowDrop * look.Size));
        Pass(brush, layout, look, sharpness, null, 0, default);
    }

    /// <summary>
    /// With no colour given, each glyph keeps its own. The pen is in ems, the shift in the look's
    /// units.
    /// </summary>
    private static void Pass(WidgetBrush brush, TextLayout layout, in TextLook look, float sharpness, Color? only, float pen, Vector2 shift)
    {
        var atlas = GlyphAtlas.Current;
        // Sixteenths of a pixel let nearly equal scales share pictures: 30.3 becomes 30.3125.
        // Beyond the largest size the pictures are stretched instead.
        float size = MathF.Min(MathF.Round(look.Size * sharpness * 16) / 16, GlyphAtlas.LargestSize);
        if (size < 1)
            return;
        // Snapping needs an on-screen size within a tenth of a pixel of the raster size, and no
        // mirrored axis.
        bool isExact =
            brush.IsStraight && MathF.Abs(look.Size * brush.PixelsPerUnit - size) < 0.1f && brush.ToWorld.M11 > 0 && brush.ToWorld.M22 > 0;
        float unit = look.Size / size;
        // A full pen would fill the small gaps of small letters.
        float softness = Math.Clamp(0.5f + (size - Fonts.SmallestSoft) / 28, 0.5f, 1);
        var glyphs = layout.Glyphs;
        var lines = layout.Lines;
        int count = LineCount(look, layout);

        for (int l = 0; l < count; l++)
        {
            ref readonly var line = ref lines[l];
            var start = LineStart(look, layout, l) + shift;
            var pixel = isExact ? brush.Grid.ToPixels(Vector2.Transform(start, brush.ToWorld)) : default;
            // One rounded baseline serves the whole line, so its letters can't round to different
            // rows.
            float baseline = MathF.Round(pixel.Y);
            for (int i = line.First; i < line.End; i++)
            {
                ref readonly var glyph = ref glyphs[i];
                if (glyph.Face is not { } face)
                    continue;
                // A marked colour keeps its own hue but fades with the text: alpha 0.5 in a text
                // at 0.5 gives 0.25.
                var color = only
                    ?? (
                        glyph.Color < 0 ? look.Color : layout.ColorOf(glyph.Color) with { A = layout.ColorOf(glyph.Color).A * look.Color.A }
                    );
                float width = MathF.Max(pen, face.Pen * softness) * size;
                if (isExact)
                {
                    float x = pixel.X + (glyph.X + glyph.Offset.X) * size;
                    // The nearest quarter pixel: x = 10.3 gives 41, which is pixel 10 and picture
                    // 1. Floor and the shift also hold left of zero: −0.3 gives −1, which is pixel
                    // −1 and picture 3.
                    int quarters = (int)MathF.Floor(x * 4 + 0.5f);
                    var picture = atlas.Get(face, glyph.Id, size, width, quarters & 3);
                    if (picture.Page is null)
                        continue;
                    var low = brush.Grid.ToWorld(
                        new Vector2(
                            (quarters >> 2) + picture.Left,
                            baseline + MathF.Round(glyph.Offset.Y * size) + picture.Top - picture.Area.Height
                        )
                    );
                    // The quad spans as many screen pixels as the picture has, so nothing is
                    // resampled.
                    var high = low + new Vector2(picture.Area.Width, picture.Area.Height) / brush.Grid.PixelsPerUnit;
                    brush.Upright(picture.Page, new Vector4(low, high.X, high.Y), picture.Area, color);
                }
                else
                {
                    var picture = atlas.Get(face, glyph.Id, size, width, 0);
                    if (picture.Page is null)
                        continue;
                    // Ems scale by the font size, but the picture's own offset is in raster pixels
                    // and scales by unit.
                    float x = start.X + (glyph.X + glyph.Offset.X) * look.Size + picture.Left * unit;
                    float y = start.Y + glyph.Offset.Y * look.Size + picture.Top * unit;
                    var at = new Rect(x, y - picture.Area.Height * unit, picture.Area.Width * unit, picture.Area.Height * unit);
                    brush.Free(picture.Page, at, picture.Area, color);
                }
            }
        }
    }

    /// <summary>Where the baseline of a line begins.</summary>
    public static Vector2 LineStart(in TextLook look, TextLayout layout, int line)
    {
        float step = Fonts.LineHeight * look.Size + look.Spacing;
        // Each line brings its spacing, so the one after the last line is taken off.
        float top = Top(look, step * LineCount(look, layout) - look.Spacing);
        return new Vector2(Left(look, layout.Lines[line].Width * look.Size), top - line * step - Fonts.Ascent * look.Size);
    }

    /// <summary>
    /// Lines past the limit count neither for drawing nor for the height that aligns the block; 0
    /// means no limit.
    /// </summary>
    private static int LineCount(in TextLook look, TextLayout layout) =>
        look.MostLines > 0 ? Math.Min(look.MostLines, layout.Lines.Length) : layout.Lines.Length;

    private static float Left(in TextLook look, float width) =>
        look.Align switch
        {
            TextAlign.Left or TextAlign.TopLeft or TextAlign.BottomLeft => look.Box.X,
            TextAlign.Right or TextAlign.TopRight or TextAlign.BottomRight => look.Box.Right - width,
            _ => look.Box.X + (look.Box.Width - width) / 2,
        };

    /// <summary>
    /// Y points up and Box.Y is the lower edge. Centred, a height of 4 in a box from 0 to 10 starts
    /// at 7 and ends at 3.
    /// </summary>
    private static float Top(in TextLook look, float height) =>
        look.Align switch
        {
            TextAlign.TopLeft or TextAlign.Top or TextAlign.TopRight => look.Box.Top,
            TextAlign.BottomLeft or TextAlign.Bottom or TextAlign.BottomRight => look.Box.Y + height,
            _ => look.Box.Y + (look.Box.Height + height) / 2,
        };
}

/*
 * Turns a styled text into clusters, the smallest groups of characters that are placed as one, and
 * the glyphs that draw them. Shape cuts each part into runs of one face and one direction level,
 * lets the face shape each run, and gives line ends and pictures clusters without glyphs. Clusters
 * stand in the order of reading, and their widths are shares of the letter size, so another size
 * needs no new shaping. Break places are found last, because each depends on the cluster that
 * follows.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace Fernhollow.Engine;

/// <summary>A text as letters of real fonts, measured but not yet placed. Its lists are used again for the next text.</summary>
internal sealed class ShapedText
{
    /// <summary>Height of a picture among letters, as a share of their size.</summary>
    public const float PictureHeight = 1.15f;

    private readonly List<Cluster> _clusters = [];
    private readonly List<FontFace.Glyph> _glyphs = [];
    private readonly List<byte> _levels = [];

    /// <summary>
    /// A view into the list itself, not a copy: the next Shape overwrites it, so don't keep it
    /// beyond that.
    /// </summary>
    public ReadOnlySpan<Cluster> Clusters => CollectionsMarshal.AsSpan(_clusters);

    public ReadOnlySpan<FontFace.Glyph> Glyphs => CollectionsMarshal.AsSpan(_glyphs);

    public void Shape(StyledText text, FontFamily family, FontWeight weight, bool italic, bool rightToLeft, Func<string, float> pictureShape)
    {
        _clusters.Clear();
        _glyphs.Clear();
        var characters = text.Characters;
        var mixed = TextDirection.TryFindLevels(characters, rightToLeft, _levels);
        for (var part = 0; part < text.Parts.Count; part++)
        {
            var style = text.Parts[part].Style;
            var own = family.Face(style.Bold ? Bolder(weight) : weight, italic || style.Italic);
            var end = part + 1 < text.Parts.Count ? text.Parts[part + 1].Start : characters.Length;
            for (var start = text.Parts[part].Start; start < end;)
            {
                if (characters[start] is '\n' or StyledText.PictureCharacter)
                {
                    // As a share of the letter size: a shape of 2 gives 2.3. A line end has no
                    // picture and takes no width.
                    var width = style.Picture != null ? PictureHeight * pictureShape(style.Picture) : 0;
                    AddSpecial(characters, start++, part, own, width);
                    continue;
                }
                var level = mixed ? _levels[start] : (byte)0;
                // The first character decides the face, and the run goes on until a line end, a
                // picture, another level or a character that needs another face.
                var face = FaceFor(own, characters, start);
                var stop = start;
                while (stop < end && characters[stop] is not ('\n' or StyledText.PictureCharacter)
                    && (!mixed || _levels[stop] == level) && Suits(face, own, characters, stop))
                {
                    stop += char.IsSurrogatePair(characters, stop) ? 2 : 1;
                }
                // A run takes at least one character; otherwise this loop could stand still.
                stop = Math.Max(stop, start + 1);
                AddRun(characters, start, stop - start, part, face, level);
                start = stop;
            }
        }
        FindBreaks(characters);
    }

    /// <summary>
    /// Bold is relative to the label's weight, so that it shows in a label that is bold already:
    /// Bold becomes ExtraBold, a lighter one than SemiBold becomes Bold.
    /// </summary>
    private static FontWeight Bolder(FontWeight weight) => weight >= FontWeight.SemiBold ? FontWeight.ExtraBold : FontWeight.Bold;

    /// <summary>
    /// The glyph count stays zero, so nothing is collected for drawing. A line end counts as space
    /// and is left out when the end of a line is trimmed.
    /// </summary>
    private void AddSpecial(string characters, int index, int part, FontFace face, float width) => _clusters.Add(new Cluster
    {
        Start = index,
        Length = 1,
        Part = part,
        Face = face,
        Advance = width,
        FirstGlyph = _glyphs.Count,
        IsSpace = characters[index] == '\n',
        Level = _levels.Count > 0 ? _levels[index] : (byte)0,
    });

    private void AddRun(string characters, int start, int length, int part, FontFace face, byte level)
    {
        var firstGlyph = _glyphs.Count;
        // Odd levels run from right to left.
        var fromRight = (level & 1) == 1;
        face.Shape(characters, start, length, fromRight, _glyphs);
        var firstCluster = _clusters.Count;
        for (var i = firstGlyph; i < _glyphs.Count;)
        {
            var cluster = new Cluster { Start = _glyphs[i].Character, Part = part, Face = face, Level = level, FirstGlyph = i };
            // Glyphs that name the same character belong together, such as a letter and a separate
            // accent, and their widths add up.
            for (; i < _glyphs.Count && _glyphs[i].Character == cluster.Start; i++)
                cluster.Advance += _glyphs[i].Advance;
            cluster.GlyphCount = i - cluster.FirstGlyph;
            // The zero width space is no white space to .NET, but a line may break there too.
            cluster.IsSpace = char.IsWhiteSpace(characters[cluster.Start]) || characters[cluster.Start] == '\u200B';
            _clusters.Add(cluster);
        }
        // Letters from the right come in the order of the screen; lines are broken in the order of reading.
        if (fromRight)
            _clusters.Reverse(firstCluster, _clusters.Count - firstCluster);
        var run = CollectionsMarshal.AsSpan(_clusters)[firstCluster..];
        // Reaches to the start of the next cluster, which needs the order of reading and so comes
        // after the reversal. A ligature of three characters at 4 with the next cluster at 7 gets
        // length 3.
        for (var i = 0; i < run.Length; i++)
            run[i].Length = (i + 1 < run.Length ? run[i + 1].Start : start + length) - run[i].Start;
    }

    /// <summary>
    /// ASCII and invisible characters stay with the part's own face. Others move to a substitute
    /// only when that face lacks them, and come back to it when no substitute is found.
    /// </summary>
    private static FontFace FaceFor(FontFace own, string text, int index)
    {
        if (text[index] < 0x80 || IsInvisible(text[index]))
            return own;
        return !Rune.TryGetRuneAt(text, index, out var rune) || own.Has(rune.Value) ? own : FontFace.ForStranger(rune.Value) ?? own;
    }

    /// <summary>
    /// Invisible characters join whatever run they stand in, so a joiner or variation selector
    /// doesn't tear an emoji sequence apart.
    /// </summary>
    private static bool Suits(FontFace face, FontFace own, string text, int index) =>
        IsInvisible(text[index]) || FaceFor(own, text, index) == face;

    private static bool IsInvisible(char character) => character is ' ' or >= '\u200B' and <= '\u200F' or >= '\uFE00' and <= '\uFE0F' or '\u2060';

    private void FindBreaks(string characters)
    {
        var clusters = CollectionsMarshal.AsSpan(_clusters);
        for (var i = 0; i < clusters.Length; i++)
        {
            ref var cluster = ref clusters[i];
            // A break comes after a cluster, so its last character counts, not its first.
            var last = characters[cluster.Start + cluster.Length - 1];
            var next = i + 1 < clusters.Length ? characters[clusters[i + 1].Start] : '\n';
            // The order matters: no-break spaces are white space to .NET as well and would allow a
            // break if IsSpace were asked first. A hyphen needs a letter behind it, so
            // "well-known" may break there and "-5" may not.
            if (last == '\n')
                cluster.Break = LineBreak.Forced;
            else if (last is '\u00A0' or '\u202F')
                cluster.Break = LineBreak.No;
            else if (cluster.IsSpace || last is '-' or '\u2013' or '\u2014' && char.IsLetter(next)
                || IsIdeograph(last) && !IsClosing(next) || IsIdeograph(next) && !IsOpening(last))
                cluster.Break = LineBreak.Allowed;
        }
    }

    private static bool IsIdeograph(char character) => character is >= '\u2E80' and <= '\u9FFF' or >= '\uAC00' and <= '\uD7AF' or >= '\uF900' and <= '\uFAFF';

    private static bool IsClosing(char character) => character is '、' or '。' or '」' or '』' or '）' or '！' or '？' or ',' or '.' or '!' or '?' or ')' or ':' or ';';

    private static bool IsOpening(char character) => character is '「' or '『' or '（' or '(';
}

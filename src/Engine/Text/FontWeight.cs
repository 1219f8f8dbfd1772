namespace Fernhollow.Engine;

/// <summary>How heavy letters are. Running text is semi-bold, words are bold, titles and buttons extra bold.</summary>
public enum FontWeight
{
    Regular = 400,
    Medium = 500,
    SemiBold = 600,
    Bold = 700,
    ExtraBold = 800,
}

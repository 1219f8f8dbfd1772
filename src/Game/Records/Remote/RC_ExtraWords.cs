namespace Tallowmere.ZozeVezari;

/// <summary>Bonus words: words on the board that are not on the list.</summary>
public sealed class RC_ExtraWords
{
    public bool is_available;
    public Availability availability_conditions = new();
    public bool choose_from_category_only;
    public int min_extra_words;
    /// <summary>Never reached: 1 and 4 give one to three words.</summary>
    public int max_extra_words;
    public int min_board_size;
    /// <summary>Every so many levels; below 2 means every level.</summary>
    public int interval;
    public int prize_coins;
}

/*
 * Turns the record of a finished level into a JSON report and posts it to the game's server.
 * LogGameScore is the way in: it has Describe build the text and hands the finished request to the
 * base class for sending. Describe settles the adjusted numbers first, because Seal has to be
 * reckoned from the same values that stand in the report.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Kestrelkit.GameServices;

namespace Tallowmere.ZozeVezari;

/// <summary>Reports how a level went.</summary>
public sealed class GameScoreService(string json, bool isNew) : BaseServiceRequest(
    "/game/fernhollow/log/score", TokenType.SESSION | TokenType.USER, json)
{
    /// <summary>
    /// A new report outlives a failed sending and goes out later; one made with isNew false isn't
    /// kept again.
    /// </summary>
    public override bool IsKept => isNew;

    /// <param name="record">The level that has ended.</param>
    /// <param name="difficultyDelta">How much harder than usual it was.</param>
    public static void LogGameScore(GameInfoRecord record, int difficultyDelta)
    {
        // Without a server SendRequest would do nothing, so the report isn't even built.
        if (GameServicesTracker.IsAvailable)
            new GameScoreService(Describe(record, difficultyDelta), isNew: true).SendRequest();
    }

    /// <summary>What belongs to another kind of board counts −1.</summary>
    public static string Describe(GameInfoRecord record, int difficultyDelta)
    {
        var isBlocks = record.mode == GameMode.BlocksCampaign;
        // A level below −1 is raised to −1, while the category keeps its sign: level "-5" gives
        // −1, "12" gives 12, "abc" gives 0.
        var (level, category, time) = (Math.Max(ToNumber(record.levelID), -1), ToNumber(record.categoryID), record.GetTimeInMS());
        var (fan, bomb) = isBlocks ? (-1, -1) : (record.hintFan, record.hintBomb);
        return Write(new
        {
            registerid = Seal(level, category, time, record.hintLetter, fan, bomb),
            is_debug = false,
            platform = 0,
            country_code = "",
            level_id = level,
            category_id = category,
            game_mode = (int)record.mode,
            number_words = record.wordsFound.Count,
            number_tries = record.GetNumberOfTries(),
            number_extra_words = record.extraWordsFound.Count,
            invalid_words = record.GetInvalidWordsString(),
            difficulty_modifier = difficultyDelta,
            time,
            language = GameStore.GetCurrentLanguage(),
            hint_letter = record.hintLetter,
            hint_fan = fan,
            hint_bomb = bomb,
            hint_shuffle = isBlocks ? record.hintShuffle : -1,
            hint_tile = isBlocks ? record.hintTile : -1,
            hints_used = record.hintsUsed,
            number_rewarded = record.watchedRewarded,
            number_interstitials = record.watchedInterstitials,
            last_word = record.GetLastWord(),
            last_word_direction = record.GetLastWordDirection(),
            board_size = record.boardSize,
        });
    }

    /// <summary>Lets the server notice numbers that were mixed up on the way. It reckons the same.</summary>
    private static string Seal(int level, int category, int time, int letters, int fans, int bombs)
    {
        // Level 1, category 2, time 1000 and no hints give 7 + 22 + 13000 + 5381 = 18410. Long
        // times wrap round to negative sums instead of throwing.
        var sum = unchecked(7 * level + 11 * category + 13 * time + 17 * letters + 19 * fans + 23 * bombs + 5381);
        // The invariant culture keeps the minus sign within ASCII, so the digest doesn't depend on
        // the machine's language.
        return Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(sum.ToString(CultureInfo.InvariantCulture))));
    }

    private static int ToNumber(string id) => int.TryParse(id, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
}

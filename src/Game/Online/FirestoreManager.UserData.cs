using System.Globalization;
using System.Linq;
using System.Text;
using System.Text.Json.Serialization;

namespace Tallowmere;

public sealed partial class FirestoreManager
{
    /// <summary>A backup. Its names are those under which it is kept outside, also by other versions of the game.</summary>
    public sealed class UserData
    {
        public int coins;
        public int hint_hint;
        public int hint_fan;
        public int hint_bomb;
        public int hint_shuffle;
        public int hint_letter;
        public int hint_tile;
        public int n_words_found;
        public int n_extra_words_found;
        public Dictionary<string, object>? game_points;
        public string? game_points_str;

        /// <summary>In the language that was played last.</summary>
        public int last_level_completed;

        public int last_level_completed_blocks;

        // By language: "en,12;de,3;".
        public string? last_level_completed_per_language;
        public string? last_level_completed_per_language_blocks;
        public string? last_level_completed_per_language_blocks_mode;
        public string? last_level_completed_per_language_competitive;
        public string? last_level_completed_per_language_drag;

        public string? user_id;
        public string? language;
        public string? username;
        public string? avatar;

        /// <summary>All that the player has won, such as "OwlBrain;FoxBrain". Backups of other versions know only the one that is worn.</summary>
        public string? avatars;

        public string? theme;

        /// <summary>When it was made, in 100 nanoseconds since 1601.</summary>
        public long timestamp;

        public string? dynamic_difficulty_str;

        /// <summary>
        /// What each machine has brought to the amounts above, or taken from them: they are the sum. It stands first, so that a backup of which the
        /// end is missing still has it. Backups of other versions may have none.
        /// </summary>
        [JsonPropertyOrder(-1)]
        public Dictionary<string, int[]>? shares;

        /// <summary>Some of it couldn't be read, so what it doesn't say means nothing.</summary>
        [JsonIgnore]
        public bool IsDamaged { get; set; }

        /// <summary>The amounts that a backup keeps. It knows them by their places: a new one comes last, here and below.</summary>
        public static IReadOnlyList<WALLET_TYPE> Wallet { get; } =
            [WALLET_TYPE.COINS, WALLET_TYPE.HINT, WALLET_TYPE.FAN, WALLET_TYPE.BOMB, WALLET_TYPE.SHUFFLE, WALLET_TYPE.LETTER, WALLET_TYPE.TILE];

        public int[] GetWallet() => [coins, hint_hint, hint_fan, hint_bomb, hint_shuffle, hint_letter, hint_tile];

        public void SetWallet(int[] amounts) =>
            (coins, hint_hint, hint_fan, hint_bomb, hint_shuffle, hint_letter, hint_tile) =
            (amounts[0], amounts[1], amounts[2], amounts[3], amounts[4], amounts[5], amounts[6]);

        public UserData Copy() => (UserData)MemberwiseClone();

        public void SetProcessedProgress(IReadOnlyDictionary<string, int> levels) => last_level_completed_per_language = Write(levels);

        public void SetProcessedProgressBlocks(IReadOnlyDictionary<string, int> levels) => last_level_completed_per_language_blocks_mode = Write(levels);

        public void SetProcessedProgressCompetitive(IReadOnlyDictionary<string, int> levels) => last_level_completed_per_language_competitive = Write(levels);

        public void SetProcessedProgressDrag(IReadOnlyDictionary<string, int> levels) => last_level_completed_per_language_drag = Write(levels);

        public Dictionary<string, int> GetProcessedProgressCampaign() => Read(last_level_completed_per_language);

        public Dictionary<string, int> GetProcessedProgressBlocks() => Read(last_level_completed_per_language_blocks_mode);

        public Dictionary<string, int> GetProcessedProgressCompetitive() => Read(last_level_completed_per_language_competitive);

        public Dictionary<string, int> GetProcessedProgressDrag() => Read(last_level_completed_per_language_drag);

        /// <summary>Takes up what is further in another backup. What stands here already keeps its order: joined once more, the text stays the same.</summary>
        public void TakeUp(UserData other)
        {
            n_words_found = Math.Max(n_words_found, other.n_words_found);
            n_extra_words_found = Math.Max(n_extra_words_found, other.n_extra_words_found);
            game_points_str = JoinLevels(game_points_str, other.game_points_str).TrimEnd(';');
            last_level_completed_per_language = JoinLevels(last_level_completed_per_language, other.last_level_completed_per_language);
            last_level_completed_per_language_blocks_mode =
                JoinLevels(last_level_completed_per_language_blocks_mode, other.last_level_completed_per_language_blocks_mode);
            last_level_completed_per_language_competitive =
                JoinLevels(last_level_completed_per_language_competitive, other.last_level_completed_per_language_competitive);
            last_level_completed_per_language_drag = JoinLevels(last_level_completed_per_language_drag, other.last_level_completed_per_language_drag);
            last_level_completed = GetProcessedProgressCampaign().GetValueOrDefault(language ?? "", last_level_completed);
            avatars = string.Join(';', GetAvatars().Union(other.GetAvatars()));
            if (other.shares != null && (shares != null || IsDamaged))
            {
                shares = new Dictionary<string, int[]>(shares ?? []);
                shares.Join(other.shares);
                SetWallet(shares.Sum());
            }
            IsDamaged |= other.IsDamaged;
        }

        public string[] GetAvatars() => (avatars ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries);

        /// <summary>By language, whatever is further in one of two such texts.</summary>
        private static string JoinLevels(string? known, string? others)
        {
            var levels = Read(known);
            foreach (var (language, level) in Read(others))
                levels[language] = Math.Max(level, levels.GetValueOrDefault(language));
            return Write(levels);
        }

        private static string Write(IReadOnlyDictionary<string, int> levels)
        {
            var text = new StringBuilder();
            foreach (var (language, level) in levels)
                text.Append(CultureInfo.InvariantCulture, $"{language},{level};");
            return text.ToString();
        }

        /// <summary>Passes over what is unreadable, or no progress at all.</summary>
        private static Dictionary<string, int> Read(string? text)
        {
            var levels = new Dictionary<string, int>();
            foreach (var piece in (text ?? "").Split(';'))
            {
                if (piece.Split(',', StringSplitOptions.RemoveEmptyEntries) is [var language, var number]
                    && int.TryParse(number, NumberStyles.Integer, CultureInfo.InvariantCulture, out var level) && level > 0)
                    levels[language] = level;
            }
            return levels;
        }
    }
}

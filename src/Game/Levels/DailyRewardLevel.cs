using System.Globalization;
using System.Text;

namespace Tallowmere;

/// <summary>One of the seven days of the daily gift.</summary>
[Serializable]
public sealed class DailyRewardLevel
{
    public const string SPLIT = ",";

    public int index;

    /// <summary>Collected in this round of the ladder.</summary>
    public bool isSolved;

    public WSReward[] reward = WSReward.OfEachKind();

    public void SetRewardsAmmount(int coins, int hints, int fans, int bombs) => reward = WSReward.OfEachKind(coins, hints, fans, bombs);

    /// <summary>What the player gets of it: hints that can't be used yet become simpler ones, or coins.</summary>
    public WSReward[] GetRewards() => WSReward.ForPlayer(reward, daily: false);

    /// <summary>The day as the first form of saved games wrote it: number, solved or not, then kind and amount of each prize.</summary>
    public string SaveToString()
    {
        var text = new StringBuilder();
        text.Append(CultureInfo.InvariantCulture, $"{index}{SPLIT}{isSolved}{SPLIT}");
        foreach (var prize in reward)
            text.Append(CultureInfo.InvariantCulture, $"{(int)prize.type}{SPLIT}{prize.ammount}{SPLIT}");
        return text.ToString();
    }

    /// <summary>Reads what <see cref="SaveToString"/> wrote. What is missing or no number keeps its value.</summary>
    public void LoadFromString(string data)
    {
        var parts = data.Split(SPLIT, StringSplitOptions.RemoveEmptyEntries);
        Read(0, ref index);
        if (parts.Length > 1 && bool.TryParse(parts[1], out var solved))
            isSolved = solved;
        for (var i = 0; i < reward.Length; i++)
        {
            var kind = (int)reward[i].type;
            Read(2 + 2 * i, ref kind);
            reward[i].type = (WSReward.REWARD_TYPE)kind;
            Read(3 + 2 * i, ref reward[i].ammount);
        }

        void Read(int part, ref int number)
        {
            if (part < parts.Length && int.TryParse(parts[part], NumberStyles.Integer, CultureInfo.InvariantCulture, out var read))
                number = read;
        }
    }
}

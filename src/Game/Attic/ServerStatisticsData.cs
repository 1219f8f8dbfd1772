namespace Tallowmere;

/// <summary>How a score compares with those of other players.</summary>
public sealed class ServerStatisticsData
{
    public bool success;
    public Stats stats = new();

    public sealed class Stats
    {
        public double score;

        /// <summary>How many of a hundred players did worse.</summary>
        public int pctl;

        public double best;
        public double avg;
        public int n_scores;
    }
}

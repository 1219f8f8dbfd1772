namespace Kestrelkit.AppsFlyerPlugin;

/// <summary>The milestones that attribution hears of, under the names that it knows.</summary>
public enum AppsFlyerEvent
{
    /// <summary>The tenth level of the campaign was won.</summary>
    af_level_achieved,

    /// <summary>Every tenth level.</summary>
    jogou_10_jogos,

    /// <summary>The tenth level of one run.</summary>
    jogou_10_jogos_numa_sessao,

    /// <summary>Every fifth level that isn't a tenth.</summary>
    jogou_5_jogos,

    /// <summary>The fifth level of one run.</summary>
    jogou_5_jogos_numa_sessao,

    // The price step of the first advertisement between levels.
    kvp1,
    kvp2,
    kvp3,
    kvp4,
    kvp5,
    kvp6,
    kvp7,
    kvp8,
    kvp9,
    kvp10,

    /// <summary>The first advertisement between levels.</summary>
    viu_o_primeiro_interstitial,

    /// <summary>An advertisement was watched for a reward.</summary>
    viu_um_rewarded_ad,
}

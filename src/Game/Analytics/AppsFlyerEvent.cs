namespace Kestrelkit.AppsFlyerPlugin;

/// <summary>The milestones that attribution hears of, under the names that it knows.</summary>
public sealed class AppsFlyerEvent(int value) : SuperEnum(value)
{
    /// <summary>The tenth level of the campaign was won.</summary>
    public static readonly AppsFlyerEvent af_level_achieved = new(1813441124);

    /// <summary>Every tenth level.</summary>
    public static readonly AppsFlyerEvent jogou_10_jogos = new(1314212477);

    /// <summary>The tenth level of one run.</summary>
    public static readonly AppsFlyerEvent jogou_10_jogos_numa_sessao = new(-690650218);

    /// <summary>Every fifth level that isn't a tenth.</summary>
    public static readonly AppsFlyerEvent jogou_5_jogos = new(-543522800);

    /// <summary>The fifth level of one run.</summary>
    public static readonly AppsFlyerEvent jogou_5_jogos_numa_sessao = new(2004130261);

    // The price step of the first advertisement between levels.
    public static readonly AppsFlyerEvent kvp1 = new(-469843408);
    public static readonly AppsFlyerEvent kvp2 = new(2063045514);
    public static readonly AppsFlyerEvent kvp3 = new(233874204);
    public static readonly AppsFlyerEvent kvp4 = new(-1819003201);
    public static readonly AppsFlyerEvent kvp5 = new(-460126679);
    public static readonly AppsFlyerEvent kvp6 = new(2107266963);
    public static readonly AppsFlyerEvent kvp7 = new(178087685);
    public static readonly AppsFlyerEvent kvp8 = new(-1709016428);
    public static readonly AppsFlyerEvent kvp9 = new(-316323326);
    public static readonly AppsFlyerEvent kvp10 = new(-757001905);

    /// <summary>The first advertisement between levels.</summary>
    public static readonly AppsFlyerEvent viu_o_primeiro_interstitial = new(554597767);

    /// <summary>An advertisement was watched for a reward.</summary>
    public static readonly AppsFlyerEvent viu_um_rewarded_ad = new(-514820172);
}

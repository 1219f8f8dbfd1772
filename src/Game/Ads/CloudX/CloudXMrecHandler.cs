/*
 * Answers each load with a failure and does nothing on Show and Hide, so this format gets no
 * advertisement from here.
 */
namespace Kestrelkit.Ads;

/// <summary>The library has no rectangles yet.</summary>
internal sealed class CloudXMrecHandler(string adUnit, string mediatorId, AdFormatTiming timing)
    : BasePlacedHandler(AdFormat.MREC, adUnit, mediatorId, timing)
{
    public override void Load() => FailLoad("cloudx_mrec_stub", "CloudX MREC is not implemented.");

    public override void Show(string adInstanceId) { }

    public override void Hide() { }
}

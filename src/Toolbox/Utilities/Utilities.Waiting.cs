using System.Globalization;

namespace Tallowmere.Essentials;

// Animators, and waits that call back once when they end.
public static partial class Utilities
{
    /// <summary>Turns an animator's flag over and answers its new value.</summary>
    public static bool SwitchBool(Animator animator, string param)
    {
        var value = !animator.GetBool(param);
        animator.Set(param, value);
        return value;
    }

    /// <summary>Shows the beginning of an animation and holds it there.</summary>
    public static void PlayFirstAnimationFrame(Animator animator, string animationName)
    {
        animator.Enabled = false;
        animator.Play(animationName);
    }

    /// <summary>Calls back after an animator's current state, and a delay. Without an animator nobody is called.</summary>
    public static Routine WaitForAnimator(Animator? animator, Action? onAnimatorComplete, float delay = 0) =>
        App.Current.Routines.Start(_WaitForAnimator(animator, onAnimatorComplete, delay));

    /// <summary>Calls back after the clip that plays, and a delay. Without a player nobody is called.</summary>
    public static Routine WaitForAnimation(ClipPlayer? animation, Action? onAnimationComplete, float delay = 0) =>
        App.Current.Routines.Start(_WaitForAnimation(animation, onAnimationComplete, delay));

    /// <summary>Calls back once a condition is true, unless the object has gone by then.</summary>
    public static Routine WaitUntilTrue(Func<bool>? func, Action? onAnimationComplete, Node owner) =>
        App.Current.Routines.Start(_WaitForCondition(func, onAnimationComplete, true), owner);

    /// <summary>Calls back once a condition is false, unless the object has gone by then.</summary>
    public static Routine WaitUntilFalse(Func<bool>? func, Action? onAnimationComplete, Node owner) =>
        App.Current.Routines.Start(_WaitForCondition(func, onAnimationComplete, false), owner);

    public static IEnumerator<Wait> _WaitForAnimator(Animator? animator, Action? onAnimatorComplete, float delay)
    {
        if (!animator.IsAlive())
            yield break;
        yield return Wait.Seconds(animator.CurrentLength);
        if (delay > 0)
            yield return Wait.Seconds(delay);
        onAnimatorComplete?.Invoke();
    }

    public static IEnumerator<Wait> _WaitForAnimation(ClipPlayer? animation, Action? onAnimationComplete, float delay)
    {
        if (!animation.IsAlive())
            yield break;
        yield return Wait.Seconds(animation.Length + delay);
        onAnimationComplete?.Invoke();
    }

    public static IEnumerator<Wait> _WaitForCondition(Func<bool>? func, Action? onAnimationComplete, bool waitTillTrue)
    {
        if (func == null)
            yield break;
        yield return Wait.Until(() => func() == waitTillTrue);
        onAnimationComplete?.Invoke();
    }

    /// <summary>Fills a bar up to a new amount. An amount that went down fills it whole.</summary>
    public static IEnumerator<Wait> _FillProgressBar(ProgressBar? bar, float oldAmount, float newAmount, float maxCount, Action? onFinish, float time)
    {
        if (!bar.IsAlive())
            yield break;
        if (oldAmount > newAmount)
            bar.Value = 1;
        if (oldAmount < newAmount)
        {
            var start = bar.Value;
            for (var elapsed = 0f; elapsed < time && bar.Value < 1; elapsed += App.Current.Clock.Delta)
            {
                bar.Value = start + Math.Clamp(elapsed, 0, 1) * (newAmount / maxCount - start);
                yield return Wait.Frame;
            }
        }
        onFinish?.Invoke();
    }

    /// <summary>Counts the first number of a text up to its end, but not beyond the second one.</summary>
    public static IEnumerator<Wait> _FillCounterFormatTwoNumbers(Label? text, string format, int startNumber, int endNumber, int secondNumber, float time)
    {
        if (!text.IsAlive())
            yield break;
        var end = Math.Min(endNumber, secondNumber);
        for (var number = Math.Min(startNumber, secondNumber); ; number++)
        {
            text.Text = string.Format(CultureInfo.CurrentCulture, format, (float)number, (float)secondNumber);
            if (number >= end)
                yield break;
            yield return Wait.Seconds(time / (endNumber - startNumber));
        }
    }
}

using System.Collections;

namespace View;

/// <summary>Motions of the interface. They run in real time, however slowly the game runs.</summary>
public static class Motions
{
    /// <summary>Shows each moment from 0 to 1; the easing bends the way between them.</summary>
    public static IEnumerator Run(float seconds, Action<float> show, Easing.Function easing = Easing.Function.LINEAR)
    {
        for (var time = 0f; time < seconds; time += Time.RealStep)
        {
            show(Easing.Apply(time / seconds, easing));
            yield return null;
        }
        show(1);
    }

    /// <summary>Runs a routine to its end within this step. One that waits for something that needs frames is cut off.</summary>
    public static void RunAtOnce(IEnumerator steps)
    {
        const int Most = 1000;
        var flat = TaskManager.ExecStacked(steps, static fault => { Log.Exception(fault, "A motion that was cut short"); return false; });
        for (var i = 0; i < Most && flat.MoveNext(); i++) { }
    }
}

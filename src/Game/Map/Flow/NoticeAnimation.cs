namespace Lumo.Game.Map;

/// <summary>Tells the player what has gone wrong on the way to the map.</summary>
public sealed class NoticeAnimation : MapAnimation
{
    public override bool WillProcess() => NoticeDialog.ForMap.Count > 0;

    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        while (NoticeDialog.ForMap.TryDequeue(out var notice))
            yield return Wait.For(Show(() => NoticeDialog.Show(notice.Title, Localization.Get(notice.Message))));
    }
}

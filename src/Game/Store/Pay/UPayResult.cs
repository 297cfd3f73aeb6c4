namespace Lumo.Game.Store;

/// <summary>How a purchase has ended.</summary>
public enum UPayResultCode { 计费成功 = 1, 计费中, 配置未找到, 计费失败, 金币不足, 钻石不足 }

/// <summary>What a purchase was paid with.</summary>
public enum UPayType { 无, 金币, 钻石, 材料, 计费点 }

/// <param name="Message">The same in words, for the log.</param>
/// <param name="Amount">The price, or the charge point; -1 when nothing was begun.</param>
public sealed record UPayResult(UPayResultCode Code, string Message, int Amount = -1, UPayType Type = UPayType.无)
{
    public bool IsPaid => Code == UPayResultCode.计费成功;
}

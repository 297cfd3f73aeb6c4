namespace Lumo.Game.Core.Texts;

/// <summary>The languages of the game. "Complex" is traditional Chinese.</summary>
public enum ELanguageID { NONE, ENGLISH, CHINESE_SIMPLIFIED, CHINESE_COMPLEX }

// What nearly every part of the game stands on. All else is named where it is used, so that a file's head tells whom it knows.
global using System.Numerics;
global using Lumo.Engine;
global using Lumo.Game.Core;
global using Lumo.Game.Core.Audio;
global using Lumo.Game.Core.Buttons;
global using Lumo.Game.Core.Dialogs;
global using Lumo.Game.Core.Display;
global using Lumo.Game.Core.Texts;
global using Lumo.Levels;
global using Lumo.Tables;
global using BackendSerializer = Lumo.Engine.MessageSerializer;
global using Goods = System.Collections.Generic.IReadOnlyList<(Lumo.Tables.InventoryItemType Item, int Amount)>;
global using MatchType = Lumo.Levels.MatchType;

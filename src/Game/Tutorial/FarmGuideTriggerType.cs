namespace Quillmar.Game;

/// <summary>What a step of the farm waits for.</summary>
public enum FarmGuideTriggerType { Unlock, Sell, Havest, LittleGameFinish, Event }

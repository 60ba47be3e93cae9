/*
 * Wraps an on-off choice as a volume parameter; Enable is 0, so it is the enum's default.
 */
namespace Game.Core.PostProcessing;

public enum EnableMode { Enable, Disable }

public sealed class EnableModeParameter(EnableMode value, bool overrideState = false) : VolumeParameter<EnableMode>(value, overrideState);

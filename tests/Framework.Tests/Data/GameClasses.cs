namespace Quillmar.Game;

// Only their full names count.
class BattleData;
class WorldData;

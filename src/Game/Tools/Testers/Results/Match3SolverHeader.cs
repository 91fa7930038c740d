/*
 * Titles the fifteen columns of Match3SolverResult, and must keep the order of its GetValue.
 */
namespace Cellora.Tools;

sealed class Match3SolverHeader() : SheetHeader(
    "RepoId", "AppVersion", "LevelIndex", "TryNumber", "EndResult", "InitialMoveCount", "UsedMoveCount", "ShuffleCount",
    "LeftMissions", "LeftEntities", "MoveCoordinates", "CascadeCount", "MaxCascadeCount", "StarCount", "DynamicDifficulty");

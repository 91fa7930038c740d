namespace Cellora.Play;

/// <summary>The page's own video rewards, and the one offered after the shop. The names are part of stored keys.</summary>
enum VIDEO_REWARD_TYPE { PLAY, STORE }

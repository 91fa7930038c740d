/*
 * Tells chat lines apart by kind; a default ChatMessage has None, being zero.
 */
namespace Cellora.Teams;

enum ChatType { None, Normal, System, HeartRequest, JoinRequest, Kicked, Event, Gift }

/*
 * Chat cells look for it above themselves and hand it the player's clicks.
 */
namespace Cellora.Teams;

interface IChatItemClickListener
{
    void OnClickSendHeart(ChatMessage msg);

    void OnClickAnswerRequestJoin(ChatMessage msg, bool isAccepted);
}

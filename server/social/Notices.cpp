/*
 * Turns a look and a text into one message and sends it to a single client or to all of them. Each
 * way of sending goes through NoticeOf, so looks are translated to the client's bits in one place.
 */
#include "server/social/Notices.h"
#include "protocol/Login.h"

namespace Server {

static SP_Server_ErrorNotice NoticeOf(NoticeLook look, const std::string& text) {
    using Bits = SP_Server_ErrorNotice;
    SP_Server_ErrorNotice notice;
    // Looks combine bits: Closing is a warning, a banner and the end of the market at once. Good
    // sets none and keeps the message's default.
    switch (look) {
    case NoticeLook::Good: break;
    case NoticeLook::Bad: notice.dwBitMsgType = Bits::IsBad; break;
    case NoticeLook::Banner: notice.dwBitMsgType = Bits::AsBanner; break;
    case NoticeLook::Celebration: notice.dwBitMsgType = Bits::AsBanner | Bits::Celebrates; break;
    case NoticeLook::Closing: notice.dwBitMsgType = Bits::IsBad | Bits::ClosesMarket | Bits::AsBanner; break;
    }
    notice.ServerMsg = text;
    return notice;
}
void TellAll(GameServer& server, NoticeLook look, const std::string& text) {
    for (Session* client : server.Clients()) client->Send(NoticeOf(look, text));
}
void TellOne(Session& session, NoticeLook look, const std::string& text) {
    session.Send(NoticeOf(look, text));
}
void TellOne(const Player& player, NoticeLook look, const std::string& text) {
    player.Link.Send(NoticeOf(look, text));
}

} // namespace Server

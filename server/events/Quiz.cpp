// The map of quizzes, out of which a button leads.
#include "protocol/Events.h"
#include "server/Feature.h"

namespace Server {

static void Move(GameServer& server, Session& session, const CP_Quiz_Move& request) {
    constexpr int QuizMap = 471;
    const bool leaves = session.Playing->Self->Map == QuizMap && request.m_iType == CP_Quiz_Move::Out;
    SP_Quiz_Move answer;
    if (!leaves) answer.m_iResult = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
    const int start = server.world.StartMap;
    if (leaves) server.LoadMap(session, start, server.world.Maps.at(start).Start);
}
static const Answers<Move> wayOut(Stage::Playing);

} // namespace Server

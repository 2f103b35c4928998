// Moving a character to another server. The cash shop sells it; the character is found there at the next choice.
#include "protocol/Login.h"
#include "protocol/Shops.h"
#include "server/Feature.h"
#include "server/Table.h"

namespace Server {

namespace {
void TellServers(GameServer& server, Session& session, const CP_ServerMoveInfo&) {
    constexpr int Slots = 5;
    SP_ServerMoveInfo answer;
    int64_t place = 0;
    const Hero& hero = *session.Playing->Self;
    const Account& account = server.accounts.Of(session.Account);
    for (const Table::Row& row : server.world.ClientTable("ChangeServer").Rows()) {
        const int number = row.Int(2);
        if (number == hero.Channel || number <= 0) continue;
        const int left = std::max(Slots - server.accounts.HeroesOn(account, number).Count(), 0);
        answer.dwServerInfo[place++] = static_cast<uint32_t>(number << 4 | left);
    }
    answer.dwMoveFlag = hero.OwnClan ? 1 : 0;
    session.Send(answer);
}

const Answers<TellServers> requests(Stage::Playing);
} // namespace

} // namespace Server

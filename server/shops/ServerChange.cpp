// Moving a character to another server. The cash shop sells it; the character is found there at the next choice.
#include "protocol/Castles.h"
#include "protocol/Login.h"
#include "protocol/Shops.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/shops/Market.h"

namespace Server {

namespace {
void TellServers(GameServer& server, Session& session, const CP_ServerMoveInfo&) {
    constexpr int Slots = 5;
    SP_ServerMoveInfo answer;
    int64_t place = 0;
    const Hero& hero = *session.Playing->Self;
    Account& account = server.accounts.Of(session.Account);
    for (const Table::Row& row : server.world.ClientTable("ChangeServer").Rows()) {
        const int number = row.Int("number");
        if (number == hero.Channel || number <= 0) continue;
        const int left = std::max(Slots - server.accounts.HeroesOn(account, number).Count(), 0);
        answer.dwServerInfo[place++] = static_cast<uint32_t>(number << 4 | left);
    }
    enum { IsInClan = 1, Sells = 2, HasMail = 4 }; // what speaks against it
    if (hero.OwnClan) answer.dwMoveFlag |= IsInClan;
    if (!account.Shared.Of<Trades>().Sales.Empty()) answer.dwMoveFlag |= Sells;
    const auto waits = [&](const Letter& mail) { return !mail.Gifts.Empty() && mail.EndsAt > server.Clock(); };
    if (std::ranges::any_of(hero.Mails, waits)) answer.dwMoveFlag |= HasMail;
    session.Send(answer);
}

// The older cash shop has a tab for it when there is another server at all.
void TellWhetherToMove(GameServer& server, Session& session, const CP_Request_StoreInfo& request) {
    SP_Reply_StoreInfo answer;
    answer.iRequestType = request.iRequestType;
    for (const Table::Row& row : server.world.ClientTable("ChangeServer").Rows())
        if (row.Int("number") > 0 && row.Int("number") != session.Playing->Self->Channel) answer.iReplyStoreInfo = 1;
    session.Send(answer);
}

const Answers<TellServers, TellWhetherToMove> requestsOfServerChange(Stage::Playing);
} // namespace

} // namespace Server

// Moving a character to another server: what the client's window for it shows, and whether it is possible.
#include "server/shops/ServerChange.h"

#include "protocol/Castles.h"
#include "protocol/Login.h"
#include "protocol/Shops.h"
#include "server/Channels.h"
#include "server/CharacterPlaces.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/shops/Market.h"

namespace Server {

namespace {
int PlacesLeft(GameServer& server, const Session& session, int number) {
    Account& account = server.accounts.Of(session.Account);
    const int open = account.Shared.Of<CharacterPlaces>().Count();
    return std::max(open - server.accounts.HeroesOn(account, number).Count(), 0);
}
uint32_t ReasonsToStay(GameServer& server, const Session& session) {
    enum : uint32_t { IsInClan = 1, Sells = 2, HasMail = 4 };
    const Hero& hero = *session.Playing->Self;
    const auto waits = [&](const Letter& mail) { return !mail.Gifts.Empty() && mail.EndsAt > server.Clock(); };
    uint32_t reasons = 0;
    if (hero.OwnClan) reasons |= IsInClan;
    if (!server.accounts.Of(session.Account).Shared.Of<Trades>().Sales.Empty()) reasons |= Sells;
    if (std::ranges::any_of(hero.Mails, waits)) reasons |= HasMail;
    return reasons;
}

void TellServers(GameServer& server, Session& session, const CP_ServerMoveInfo&) {
    SP_ServerMoveInfo answer;
    int64_t place = 0;
    for (const Table::Row& row : server.world.ClientTable("ChangeServer").Rows()) {
        const int number = row.Int("number");
        if (number == session.Playing->Self->Channel || number <= 0) continue;
        answer.dwServerInfo[place++] =
            answer.Server.Of(number) | answer.FreePlaces.Of(PlacesLeft(server, session, number));
    }
    answer.dwMoveFlag = ReasonsToStay(server, session);
    session.Send(answer);
}

// The older cash shop asks whether there is any other server. If so, it has a tab for moving.
void TellWhetherToMove(GameServer& server, Session& session, const CP_Request_StoreInfo& request) {
    SP_Reply_StoreInfo answer;
    answer.iRequestType = request.iRequestType;
    for (const Table::Row& row : server.world.ClientTable("ChangeServer").Rows())
        if (row.Int("number") > 0 && row.Int("number") != session.Playing->Self->Channel) answer.iReplyStoreInfo = 1;
    session.Send(answer);
}

const Answers<TellServers, TellWhetherToMove> requestsOfServerChange(Stage::Playing);
} // namespace

bool MayMoveTo(GameServer& server, const Session& session, int number) {
    return FindChannel(number) && number != session.Playing->Self->Channel && PlacesLeft(server, session, number) > 0 &&
           ReasonsToStay(server, session) == 0;
}

} // namespace Server

// Moving a character to another server: what the client's window for it shows, and whether it is possible.
#include "server/shops/ServerChange.h"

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
    using enum SP_ServerMoveInfo::Reason;
    const Hero& hero = *session.Playing->Self;
    const auto waits = [&](const Letter& mail) { return !mail.Gifts.Empty() && !mail.IsOver(server.Clock()); };
    uint32_t reasons = 0;
    if (hero.OwnClan) reasons |= IsInClan;
    if (!server.accounts.Of(session.Account).Shared.Of<Trades>().Sales.Empty()) reasons |= Sells;
    if (std::ranges::any_of(hero.Mails, waits)) reasons |= HasMail;
    return reasons;
}

// The numbers of the servers that the client's window lists: those of its table, without his own. Closed ones are shown
// as such.
List<int> OtherServers(const GameServer& server, const Session& session) {
    List<int> others;
    for (const Table::Row& row : server.world.ClientTable("ChangeServer").Rows())
        if (const int number = row.Int("number"); number > 0 && number != session.Playing->Self->Channel)
            others.Add(number);
    return others;
}

void TellServers(GameServer& server, Session& session, const CP_ServerMoveInfo&) {
    SP_ServerMoveInfo answer;
    int place = 0;
    for (const int number : OtherServers(server, session))
        answer.dwServerInfo[place++] =
            answer.Server.Of(number) | answer.FreePlaces.Of(PlacesLeft(server, session, number));
    answer.dwMoveFlag = ReasonsToStay(server, session);
    session.Send(answer);
}

// The older cash shop asks whether there is any other server. If so, it has a tab for moving.
void TellWhetherToMove(GameServer& server, Session& session, const CP_Request_StoreInfo& request) {
    SP_Reply_StoreInfo answer;
    answer.iRequestType = request.iRequestType;
    answer.iReplyStoreInfo = !OtherServers(server, session).Empty();
    session.Send(answer);
}

const Answers<TellServers, TellWhetherToMove> requestsOfServerChange(Stage::Playing);
} // namespace

bool MayMoveTo(GameServer& server, const Session& session, int number) {
    const bool isOpen = server.world.ClientTable("ChangeServer").Find({{"number", number}, {"open", 1}}) != nullptr;
    return isOpen && FindChannel(number) && number != session.Playing->Self->Channel &&
           PlacesLeft(server, session, number) > 0 && ReasonsToStay(server, session) == 0;
}

} // namespace Server

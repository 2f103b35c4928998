// Another name for a character, for a ticket.
#include "protocol/World.h"
#include "protocol/enums/Items.h"
#include "server/Feature.h"

namespace Server {

namespace {
// Their lists of friends, members and blocked players go by name.
void TellOthers(const GameServer& server, const Player& renamed) {
    SP_ChangeUserAppear news;
    news.m_dwFieldUnique = renamed.Id;
    news.m_dwCharUnique = renamed.Self->Unique;
    news.m_strChangeName = renamed.Self->Name;
    for (const auto& hero : server.accounts.All())
        if (Session* other = server.SessionOf(hero->Unique); other && hero.get() != renamed.Self.get())
            other->Send(news);
}

void ChangeName(GameServer& server, Session& session, const CP_ChangeName& request) {
    enum { Check = -1, Confirm = 0 };
    enum { Free = 0, Prohibited = 1, Taken = 2, Renamed = 3, Refused = 9 };
    Hero& hero = *session.Playing->Self;
    const std::string name = request.m_strChangeName;
    const OwnedItem* ticket = hero.Find(request.i64ItemUnique);
    if (request.iResult != Check && request.iResult != Confirm) return; // the player has thought better of it
    SP_ChangeName answer;
    answer.m_strChangeName = name;
    const bool isTicket =
        ticket && !ticket->IsLocked &&
        static_cast<ItemDetailType>(server.world.Items.at(ticket->Index).Kind) == ItemDetailType::NameChanger;
    if (!isTicket || name.empty())
        answer.iResult = Refused;
    else if (!Accounts::IsName(name))
        answer.iResult = Prohibited;
    else if (server.accounts.IsTaken(name))
        answer.iResult = Taken;
    else if (request.iResult == Check)
        answer.iResult = Free;
    else if (Spend(*session.Playing, ticket->Index, 1)) {
        hero.Name = name;
        answer.iResult = Renamed;
        TellOthers(server, *session.Playing);
    }
    session.Send(answer);
}

const Answers<ChangeName> requestsOfNames(Stage::Playing);
} // namespace

} // namespace Server

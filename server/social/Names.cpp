// Changes the name of a character, which costs a ticket.
#include "protocol/World.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/PeopleActions.h"
#include "server/Feature.h"

namespace Server {

namespace {
// Tells the others who play, because their lists contain the old name.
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
    using namespace RenameAnswer;
    Hero& hero = *session.Playing->Self;
    const std::string name = request.m_strChangeName;
    const OwnedItem* ticket = hero.Find(request.i64ItemUnique);
    if (request.iResult != Renaming::Check && request.iResult != Renaming::Confirm)
        return; // the player has closed the question
    SP_ChangeName answer;
    answer.m_strChangeName = name;
    const bool isTicket =
        ticket && !ticket->IsLocked &&
        static_cast<ItemDetailType>(server.world.Items.at(ticket->Index).Kind) == ItemDetailType::NameChanger;
    if (!isTicket || name.empty())
        answer.iResult = IsRefused;
    else if (!Accounts::IsName(name))
        answer.iResult = IsProhibited;
    // Only changing the capitals of the own name is allowed.
    else if (name == hero.Name || server.accounts.IsTaken(name, &hero))
        answer.iResult = IsTaken;
    else if (request.iResult == Renaming::Check)
        answer.iResult = IsFree;
    else if (Spend(*session.Playing, ticket->Index, 1)) {
        hero.Name = name;
        if (Clan::Member* own = hero.OwnClan ? hero.OwnClan->Find(hero.Unique) : nullptr) own->Name = name;
        answer.iResult = IsChanged;
        TellOthers(server, *session.Playing);
    }
    session.Send(answer);
}

const Answers<ChangeName> requestsOfNames(Stage::Playing);
} // namespace

} // namespace Server

// Changes the name of a character, which costs a ticket.
#include "protocol/World.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/PeopleActions.h"
#include "server/Feature.h"

namespace Server {

namespace {
// Tells the others who play, because their lists contain the old name.
void TellOthers(GameServer& server, const Player& renamed) {
    SP_ChangeUserAppear news;
    news.m_dwFieldUnique = renamed.Id;
    news.m_dwCharUnique = renamed.Self->Unique;
    news.m_strChangeName = renamed.Self->Name;
    for (const auto& hero : server.accounts.All())
        if (Session* other = server.SessionOf(hero->Unique); other && hero.get() != renamed.Self.get())
            other->Send(news);
}

int JudgeName(const GameServer& server, const Hero& hero, const std::string& name) {
    using namespace RenameAnswer;
    if (!Accounts::IsName(name)) return IsProhibited;
    // His own name is only free when its capitals change.
    return name == hero.Name || server.IsNameTaken(name, &hero) ? IsTaken : IsFree;
}
void Rename(GameServer& server, const Player& player, const std::string& name) {
    Hero& hero = *player.Self;
    hero.Name = name;
    if (Clan::Member* own = hero.OwnClan ? hero.OwnClan->Find(hero.Unique) : nullptr) own->Name = name;
    TellOthers(server, player);
}

void ChangeName(GameServer& server, Session& session, const CP_ChangeName& request) {
    using namespace RenameAnswer;
    const bool confirms = request.iResult == Renaming::Confirm;
    if (!confirms && request.iResult != Renaming::Check) return; // the player has closed the question
    Player& player = *session.Playing;
    const std::string name = request.m_strChangeName;
    const OwnedItem* ticket = FreeStack(*player.Self, request.i64ItemUnique);
    const bool hasTicket = ticket && server.world.Items.at(ticket->Index).Is(ItemDetailType::NameChanger);
    SP_ChangeName answer;
    answer.m_strChangeName = name;
    answer.iResult = hasTicket && !name.empty() ? JudgeName(server, *player.Self, name) : int{IsRefused};
    if (answer.iResult == IsFree && confirms) {
        HandIn(player, ticket->Unique, 1);
        Rename(server, player, name);
        answer.iResult = IsChanged;
    }
    session.Send(answer);
}

const Answers<ChangeName> requestsOfNames(Stage::Playing);
} // namespace

} // namespace Server

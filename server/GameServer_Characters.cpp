// The characters of an account on one server: shown, made, deleted, chosen.
#include "engine/TextTools.h"
#include "protocol/Items.h"
#include "protocol/Limits.h"
#include "protocol/Login.h"
#include "protocol/enums/LoginAnswers.h"
#include "server/CharacterPlaces.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Passwords.h"
#include "server/Player.h"
#include "server/clans/Clan.h"
#include "server/clans/Membership.h"
#include "server/dungeons/PartyDungeon.h"
#include "server/dungeons/Places.h"
#include "server/growth/EightStones.h"
#include "server/items/Gems.h"
#include "server/social/Friends.h"

namespace Server {

// Runs each second, so that clans and friends lose a deleted character even if its player never comes back.
void GameServer::RemoveDeleted() {
    for (const auto& hero : accounts.All()) {
        if (hero->RemovedAt == 0 || hero->RemovedAt > Clock()) continue;
        LeaveClan(*this, *hero);
        LeaveFriends(*this, *hero);
        for (const auto& other : accounts.All()) other->Blocked.Remove(hero->Unique);
        accounts.Remove(hero);
    }
}

// The name of a deleted character is free as soon as RemoveDeleted has removed it.
bool GameServer::IsNameTaken(std::string_view name, const Hero* renamed) const {
    const auto hasIt = [&](const auto& hero) { return hero.get() != renamed && EqualsIgnoreCase(hero->Name, name); };
    return accounts.All().Find(hasIt) != nullptr;
}
List<std::shared_ptr<Hero>> GameServer::Ranked() const {
    List<std::shared_ptr<Hero>> heroes = accounts.All();
    heroes.RemoveAll([](const auto& hero) { return hero->RemovedAt != 0; });
    return heroes;
}

void GameServer::Admit(Session& session) {
    RemoveDeleted();
    const auto heroes = accounts.HeroesOn(accounts.Of(session.Account), session.Channel);
    session.At = Stage::AtServer;
    SP_CharINFO info;
    info.CharCnt = heroes.Count();
    info.CharSlotCnt = accounts.Of(session.Account).Shared.Of<CharacterPlaces>().Count();
    if (heroes.Empty()) return session.Send(info);
    for (const auto& hero : heroes) {
        info.CurCharNum++;
        info.charInfo = hero->Choice();
        session.Send(info);
    }
}

void GameServer::AskCreatable(Session& session, const CP_CHARACTER_MAKEABLE&) {
    SP_CHARACTER_MAKEABLE answer;
    session.Send(answer, faults.Creatable);
}

static int WhyNotMake(const GameServer& server, const Session& session, Account& account,
                      const CP_CharCreate& request) { // 0: it can be made
    const std::string name = request.Name;
    if (!Accounts::IsName(name) || !server.world.Jobs.contains(request.Job) || request.Gender < 0 || request.Gender > 1)
        return CreationAnswer::NameUnfit;
    if (server.IsNameTaken(name)) return CreationAnswer::NameTaken;
    const int there = server.accounts.HeroesOn(account, session.Channel).Count();
    return there >= account.Shared.Of<CharacterPlaces>().Count() ? int{CreationAnswer::NoPlace} : 0;
}
static void DeleteAccount(Account& account, uint32_t now) {
    for (const auto& hero : account.Heroes) hero->RemovedAt = now;
    account.Storage.Clear();
    account.Shared.Of<ProvenPhone>() = {}; // the password stays, so that others can't take the account
}
// What a player can do with the characters of his account. Each returns the result for the answer.
static int MakeHero(GameServer& server, Session& session, Account& account, const CP_CharCreate& request,
                    SP_CharCreate& answer) {
    if (const int reason = WhyNotMake(server, session, account, request)) return reason;
    const auto hero =
        server.accounts.Make(account, session.Channel, request.Job, request.Gender, request.Name, server.Clock());
    // What it has beside its things, money and letter.
    GiveFirstGems(server, *hero);
    GiveFirstEmblems(server, *hero);
    answer.iCharUnique = hero->Unique;
    return CreationAnswer::Made;
}
static int DeleteHero(Hero* hero, uint32_t now) {
    if (hero) hero->RemovedAt = now + Limits::DeletedStay * Days::Minute;
    return SUCCESS;
}
static int RestoreHero(Hero* hero, uint32_t now) {
    const bool isWaiting = hero && hero->RemovedAt > now; // it was deleted and hasn't gone yet
    if (!isWaiting) return RestoreAnswer::TooLate;
    hero->RemovedAt = 0;
    return SUCCESS;
}
void GameServer::ChangeCharacters(Session& session, const CP_CharCreate& request) {
    Account& account = accounts.Of(session.Account);
    if (request.iType == CharacterAction::DeleteAccount) return DeleteAccount(account, Clock());
    if (session.At < Stage::AtServer) return CutOff(session, "makes a character before he has chosen a server");
    SP_CharCreate answer;
    answer.iType = request.iType;
    if (faults.Create != CreationAnswer::Made) return session.Send(answer, faults.Create);
    const auto named = accounts.Numbered(request.iDelUnique);
    Hero* const own = account.Heroes.Contains(named) ? named.get() : nullptr;
    switch (request.iType) {
    case CharacterAction::Make: answer.iResult = MakeHero(*this, session, account, request, answer); break;
    case CharacterAction::Delete: answer.iResult = DeleteHero(own, Clock()); break;
    case CharacterAction::Restore: answer.iResult = RestoreHero(own, Clock()); break;
    default: break;
    }
    session.Send(answer);
}

void GameServer::ChooseCharacter(Session& session, const CP_CharSelect& request) {
    if (session.Playing) return Say(session, "chooses a second character");
    for (const auto& hero : accounts.HeroesOn(accounts.Of(session.Account), session.Channel))
        if (hero->Unique == request.dwSelectUnique && hero->RemovedAt == 0) {
            if (!Places::GoesBackToParty(*this, *hero)) {
                Places::EndVisit(*this, *hero);
                hero->GoHome();
            }
            ClearBoards(*hero); // empties the boards of the eight stones
            return Enter(session, hero);
        }
    Say(session, "chooses character {}, which is not there", request.dwSelectUnique);
    session.Send(SP_USER_CHARSELECT_OUT());
}

void GameServer::ReturnToChoice(Session& session, const CP_RETURN_CHARSELECT& request) {
    accounts.Of(session.Account).InPlay = 0; // he doesn't want to go on, as after a lost connection
    LetGo(session, [&session, type = request._i32Type] {
        SP_RETURN_CHARSELECT answer;
        answer._i32Type = type;
        session.Send(answer);
    });
}

// accounts are deleted with it, too, before a server is chosen
static const Answers<&GameServer::ChangeCharacters> creation(Stage::SignedIn);
static const Answers<&GameServer::AskCreatable, &GameServer::ChooseCharacter> choice(Stage::AtServer);
static const Answers<&GameServer::ReturnToChoice> wayBack(Stage::Loading);

} // namespace Server

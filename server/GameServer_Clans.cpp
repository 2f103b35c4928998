// Clans: joining and founding one, and what members do for it.
#include "game/enums/Clans.h"
#include "protocol/Clans.h"
#include "server/Clan.h"
#include "server/GameServer.h"
#include "server/Player.h"
#include "tables/ResultCodes.h"

namespace Server {

namespace {
// Keeps the clans and who belongs to them, and answers what clients ask about them. Membership is
// held twice, as OwnClan in the character and as an entry in the clan's Members, and both have to
// change together, because the methods here use the result of Find without a check once OwnClan is
// set. ClanProcess sends a request to ApplyToClan or ActInClan, depending on whether the player
// has a clan. TellOfClan shows the change to those around him and must come after it.
constexpr int NoClan = 7, FoundingPrice = 100'000;
constexpr int Master = static_cast<int>(MunpaMemberClass::Master);

// What iType can be in CP_Munpa and SP_Munpa. Joined and Exiled occur in answers only; a client
// that asks for them is refused.
enum ClanAction {
    Attend = 1,
    ChangeRank = 4,
    Word = 6,
    Apply = 102,
    Withdraw = 103,
    Joined = 104,
    Exile = 105,
    Exiled = 115,
    Dissolve = 1000,
    Quit = 1001
};
} // namespace

// Gives shared ownership, so the clan stays alive for the caller even if it is taken out of clans
// meanwhile.
std::shared_ptr<Clan> GameServer::ClanOf(uint32_t unique) const {
    for (const auto& clan : clans)
        if (clan->Unique == unique) return clan;
    return nullptr;
}
void GameServer::TellOfClan(Session& session) {
    const Player& player = *session.Playing;
    SP_Munpa_Appear news;
    news.uUnique = player.Id;
    // Without a clan the record stays as it was made, which is how others see that he has left.
    if (player.Self->OwnClan) news._Munpa_Info = player.Self->OwnClan->RecordFor(player.Self->Unique);
    FieldOf(session).TellAbout(player.Id, news);
}

// --- Other clans

void GameServer::ListClans(Session& session, const CP_Munpa_List& request) {
    const MunpaListType type{request.iType};
    const uint32_t hero = session.Playing->Self->Unique;
    SP_Munpa_List answer;
    answer.iType = request.iType;
    int count = 0;
    for (const auto& clan : clans) {
        // Apply lists the clans where he waits for admission, Search those whose name contains the
        // text, with case counting; other types list all.
        if (type == MunpaListType::Apply && !clan->Applicants.Contains(hero)) continue;
        if (type == MunpaListType::Search && clan->Name.find(request.strSearch.Text()) == std::string::npos) continue;
        // The packet has a fixed number of places, and clans beyond it are dropped.
        if (count < answer.MunpaList.Count()) answer.MunpaList[count++] = clan->Entry();
    }
    session.Send(answer);
}
void GameServer::IntroduceClan(Session& session, const CP_Munpa_Intro& request) {
    SP_Munpa_Intro answer;
    if (const auto clan = ClanOf(request.uUnique)) {
        answer.strName = clan->Name;
        answer.strIntro = clan->Intro;
    } else {
        answer.iResult = ENUM_ALL_ERROR_FAILED;
    }
    session.Send(answer);
}
void GameServer::FoundClan(Session& session, const CP_Munpa_Make& request) {
    Hero& hero = *session.Playing->Self;
    SP_Munpa_Make answer;
    const std::string name = request.strName;
    const bool isTaken = clans.Find([&](const auto& clan) { return clan->Name == name; }) != nullptr;
    // One answer serves for all four reasons. Money of 99,999 is refused, 100,000 is just enough.
    if (hero.OwnClan || name.empty() || isTaken || hero.Money < FoundingPrice) {
        answer.iResult = ENUM_ALL_ERROR_FAILED;
        return session.Send(answer);
    }
    auto clan = std::make_shared<Clan>();
    clan->Unique = nextClan++;
    clan->Name = name;
    clan->Intro = request.strIntro;
    clan->Mark = request.iMarkIDX;
    clan->Joining = request.iSetting;
    clan->Missions = Clan::NewMissions();
    // The founder has to be a member before RecordFor is asked about him below, and OwnClan
    // follows so that both sides agree.
    clan->Take(hero, Master);
    clans.Add(clan);
    hero.OwnClan = clan;
    GiveMoney(*session.Playing, -FoundingPrice, 0);
    answer._Munpa_Info = clan->RecordFor(hero.Unique);
    session.Send(answer);
    TellOfClan(session);
}

// --- The own one

void GameServer::ClanInfo(Session& session, const CP_Munpa_Info&) {
    const Hero& hero = *session.Playing->Self;
    SP_Munpa_Info answer;
    answer.iResult = NoClan;
    // The clan's place in the list is counted from 1, so the first has 0 + 1. The assignment
    // replaces the whole answer, NoClan included.
    if (hero.OwnClan) answer = hero.OwnClan->Information(hero.Unique, clans.IndexOf(hero.OwnClan) + 1);
    session.Send(answer);
}
void GameServer::ClanMembers(Session& session, const CP_Munpa_Member_List&) {
    SP_Munpa_Member_List answer;
    answer.iResult = NoClan;
    if (const auto& clan = session.Playing->Self->OwnClan) answer = clan->MemberList();
    session.Send(answer);
}
void GameServer::ClanContributions(Session& session, const CP_MUNPACONTRIBUTE&) {
    SP_MUNPACONTRIBUTE answer;
    if (const auto& clan = session.Playing->Self->OwnClan)
        answer._ui64MunpaContribute = static_cast<uint32_t>(clan->GivenThisWeek());
    session.Send(answer);
}
void GameServer::SetClanText(Session& session, const CP_Munpa_Set_Str& request) {
    constexpr int Introduction = 1;
    const Hero& hero = *session.Playing->Self;
    SP_Munpa_Set_Str answer;
    answer.iType = request.iType;
    // OwnClan is tested first, as Find needs it. Type 1 writes the introduction, any other type
    // the notice.
    if (hero.OwnClan && hero.OwnClan->Find(hero.Unique)->Rank == Master)
        (request.iType == Introduction ? hero.OwnClan->Intro : hero.OwnClan->Notice) = request.strNotice.Text();
    else
        answer.iResult = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
}

// The hero must have a clan. The local pointer keeps it alive until the end, even when the last
// member goes and clans drops it. References to the clan or its members that a caller holds may be
// invalid afterwards.
void GameServer::LeaveClan(Hero& hero) {
    const auto clan = std::exchange(hero.OwnClan, nullptr);
    clan->Members.RemoveAll([&](const Clan::Member& member) { return member.Unique == hero.Unique; });
    if (clan->Members.Empty()) clans.Remove(clan);
}

void GameServer::ClanProcess(Session& session, const CP_Munpa& request) {
    Hero& hero = *session.Playing->Self;
    SP_Munpa answer;
    answer.iType = request.iType;
    // The helpers return the result and may also change the answer's type or add a record, so it
    // is sent only after they are done.
    answer.iResult = hero.OwnClan ? ActInClan(session, request, answer) : ApplyToClan(session, request, answer);
    session.Send(answer);
}

int GameServer::ApplyToClan(Session& session, const CP_Munpa& request, SP_Munpa& answer) {
    Hero& hero = *session.Playing->Self;
    const auto clan = ClanOf(request.uUnique);
    if (!clan) return ENUM_ALL_ERROR_FAILED;
    // Comes before the look at Joining, so an application can be taken back whatever that says.
    if (request.iType == Withdraw) return clan->Applicants.Remove(hero.Unique) ? SUCCESS : ENUM_ALL_ERROR_FAILED;
    if (request.iType != Apply || clan->Joining > 1) return ENUM_ALL_ERROR_FAILED;
    // Joining decides: 0 lets him in at once, 1 puts him on the list, and anything above was
    // refused before. Asking twice succeeds but leaves one entry.
    if (clan->Joining == 1) {
        if (!clan->Applicants.Contains(hero.Unique)) clan->Applicants.Add(hero.Unique);
        return SUCCESS;
    }
    clan->Take(hero, 0);
    hero.OwnClan = clan;
    // Tells the client that he is in; one who has to wait gets Apply back instead.
    answer.iType = Joined;
    answer._Munpa_Info = clan->RecordFor(hero.Unique);
    TellOfClan(session);
    return SUCCESS;
}

int GameServer::ActInClan(Session& session, const CP_Munpa& request, SP_Munpa& answer) {
    Hero& hero = *session.Playing->Self;
    Clan& clan = *hero.OwnClan;
    Clan::Member& own = *clan.Find(hero.Unique);
    Clan::Member* other = clan.Find(request.uUnique);
    // Needed for rank changes and exile: the master acts on another member, never on himself.
    const bool leads = own.Rank == Master && other && other != &own;
    switch (request.iType) {
    case Attend: own.HasAttended = true; return SUCCESS;
    case Word: own.Word = request.strMsg; return SUCCESS;
    case ChangeRank:
        if (!leads) return ENUM_ALL_ERROR_FAILED;
        other->Rank = request.iVar1;
        // Handing over the lead makes the old master a plain member, so that there aren't two.
        if (other->Rank == Master) own.Rank = 0;
        return SUCCESS;
    case Exile: {
        if (!leads) return ENUM_ALL_ERROR_FAILED;
        if (Session* expelled = SessionOf(other->Unique)) {
            SP_Munpa news;
            news.iType = Exile;
            LeaveClan(*expelled->Playing->Self);
            expelled->Send(news);
        } else {
            clan.Members.RemoveAll([&](const Clan::Member& member) { return member.Unique == request.uUnique; });
        }
        answer.iType = Exiled;
        return SUCCESS;
    }
    case Dissolve:
    case Quit:
        // A master can't quit and others can't dissolve: for a master who quits, false != true
        // refuses. He has to hand over the lead first, or be the last one left and dissolve.
        if ((request.iType == Dissolve) != (own.Rank == Master)) return ENUM_ALL_ERROR_FAILED;
        if (request.iType == Dissolve && clan.Members.Count() > 1) return ENUM_ALL_ERROR_FAILED;
        // After this clan, own and other must not be used any more.
        LeaveClan(hero);
        TellOfClan(session);
        return SUCCESS;
    default: return ENUM_ALL_ERROR_FAILED;
    }
}

// --- Missions

void GameServer::ListClanMissions(Session& session, const CP_BANGPA_MISSION_LIST&) {
    const auto& clan = session.Playing->Self->OwnClan;
    session.Send(clan ? clan->MissionList() : SP_MUNPA_MISSION_LIST());
}
void GameServer::TakeClanMission(Session& session, const CP_MUNPA_QUEST_ACCEPT& request) {
    constexpr int Accepts = 1;
    const auto& clan = session.Playing->Self->OwnClan;
    auto* mission =
        clan ? clan->Missions.Find([&](const auto& one) { return one.Quest == request._i32Index; }) : nullptr;
    SP_MUNPA_QUEST_ACCEPT answer;
    if (mission && !mission->IsDone)
        mission->IsTaken = request._i32Type == Accepts;
    else
        answer._i32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
    // Sent after a refusal too, so that the client's list matches the clan's.
    if (clan) session.Send(clan->MissionList());
}
void GameServer::PayClanMission(Session& session, const CP_BANGPA_MISSION_REWARD& request) {
    const auto& clan = session.Playing->Self->OwnClan;
    auto* mission =
        clan ? clan->Missions.Find([&](const auto& one) { return one.Quest == request._i32RewardIndex; }) : nullptr;
    SP_BANGPA_MISSION_REWARD answer;
    answer._i32RewardIndex = request._i32RewardIndex;
    // IsPaid lets a finished mission through once for the whole clan; the next request is refused,
    // whichever member sends it.
    if (mission && mission->IsDone && !mission->IsPaid)
        mission->IsPaid = true;
    else
        answer._i32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
}

} // namespace Server

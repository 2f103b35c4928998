// The missions of clans. What any member does counts for the missions that the clan has accepted. The client's table
// says which missions fit a level.
#include "protocol/Clans.h"
#include "protocol/Limits.h"
#include "protocol/enums/ClanActions.h"
#include "server/Feature.h"
#include "server/ForTrying.h"
#include "server/Table.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/quests/Quests.h"

namespace Server {

static List<int> MissionsFor(const GameServer& server, const Clan& clan) {
    int levels = 0, players = 0;
    for (const Clan::Member& member : clan.Members)
        if (const auto hero = server.accounts.Numbered(member.Unique)) {
            levels += hero->Level;
            ++players;
        }
    const int level = players == 0 ? 1 : levels / players;
    constexpr int Missions = 5;
    List<int> quests;
    for (const Table::Row& row : server.world.ClientTable("MunpaQuestInfo").Rows()) {
        if (level < row.Int("from") || level > row.Int("to")) continue;
        for (int i = 0; i < Missions; ++i)
            if (const int quest = row.Int(row.Place("missions") + i); quest != 0) quests.Add(quest);
    }
    return quests;
}
void RenewMissions(const GameServer& server, Clan& clan) {
    const List<int> quests = MissionsFor(server, clan);
    clan.Missions.Clear();
    for (int i = 0; i < std::min(quests.Count(), Limits::ClanMissions); ++i) clan.Missions.Add({.Quest = quests[i]});
    if (!ForTrying::IsGiven || clan.Missions.Count() < 2) return;
    Clan::Mission& done = clan.Missions[1]; // this one is done from the start, so that a reward can be tried
    done.Count = server.world.Quests.at(done.Quest).Goals[0].Amount;
    done.Reached = Clan::Mission::Step::Done;
    for (const Clan::Member& member : clan.Members) done.By.insert(member.Unique);
}

static void ListClanMissions(GameServer&, Session& session, const CP_BANGPA_MISSION_LIST&) {
    const auto& clan = session.Playing->Self->OwnClan;
    if (!clan) return session.Send(SP_MUNPA_MISSION_LIST());
    clan->TellMissions(session);
}
// Null when he has no clan, or his clan doesn't have this mission.
static Clan::Mission* MissionOf(const std::shared_ptr<Clan>& clan, int quest) {
    return clan ? clan->Missions.Find([&](const Clan::Mission& one) { return one.Quest == quest; }) : nullptr;
}
static bool CanTakeMore(const Clan& clan) { // whether the clan can accept another mission today
    return clan.Done.Missions + std::ranges::count_if(clan.Missions, &Clan::Mission::IsOpen) < Limits::ClanMissions;
}
static void TakeClanMission(GameServer&, Session& session, const CP_MUNPA_QUEST_ACCEPT& request) {
    const auto& clan = session.Playing->Self->OwnClan;
    Clan::Mission* mission = MissionOf(clan, request._i32Index);
    const bool accepts = request._i32Type == ClanMission::Accept; // false: the clan gives the mission back
    SP_MUNPA_QUEST_ACCEPT answer;
    if (!mission || mission->IsDone() || (accepts && !CanTakeMore(*clan)))
        answer._i32Result = ENUM_ALL_ERROR_FAILED;
    else
        mission->Reached = accepts ? Clan::Mission::Step::Accepted : Clan::Mission::Step::Offered;
    session.Send(answer);
    if (clan) clan->TellMissions(session);
}
static void PayClanMission(GameServer& server, Session& session, const CP_BANGPA_MISSION_REWARD& request) {
    const auto& clan = session.Playing->Self->OwnClan;
    Clan::Mission* mission = MissionOf(clan, request._i32RewardIndex);
    SP_BANGPA_MISSION_REWARD answer;
    answer._i32RewardIndex = request._i32RewardIndex;
    const bool isPaid = mission && mission->PaysTo(session.Playing->Self->Unique);
    if (!isPaid) answer._i32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
    if (!isPaid) return;
    mission->Reached = Clan::Mission::Step::Paid;
    const QuestKind& quest = server.world.Quests.at(mission->Quest);
    ++clan->Done.Missions;
    PayIntoClan(server, *clan, {.Coins = quest.Coins * Clan::TimesCoinsOfMember});
    clan->GiveExp(server, Clan::ExpOfMission);
    PayQuest(*session.Playing, server.world, quest);
}
// Replaces missions by others that the clan doesn't have. Accepted missions stay until their reward was taken. False
// when nothing could be replaced.
static bool ChangeMissions(List<Clan::Mission>& missions, List<int> others) {
    for (const Clan::Mission& mission : missions) others.Remove(mission.Quest);
    bool hasChanged = false;
    for (Clan::Mission& mission : missions) {
        if (mission.IsOpen() || others.Empty()) continue;
        mission = {.Quest = others.First()};
        others.RemoveAt(0);
        hasChanged = true;
    }
    return hasChanged;
}
static void ChangeClanMissions(GameServer& server, Session& session, const CP_MUNPA_QUEST_RESET&) {
    const auto& clan = session.Playing->Self->OwnClan;
    SP_MUNPA_QUEST_RESET answer;
    if (clan && clan->Done.Renewals < Limits::ClanMissions &&
        ChangeMissions(clan->Missions, MissionsFor(server, *clan))) {
        ++clan->Done.Renewals;
    } else {
        answer._i32Result = ENUM_ALL_ERROR_FAILED;
    }
    session.Send(answer);
    if (clan) clan->TellMissions(session);
}
static const Answers<ListClanMissions, TakeClanMission, PayClanMission, ChangeClanMissions>
    requestsOfClanMissions(Stage::Playing);

} // namespace Server

// The missions of clans: kills of all members count for those that are taken.
#include "protocol/Clans.h"
#include "server/Feature.h"
#include "server/clans/Clan.h"
#include "server/quests/Quests.h"

namespace Server {

static void ListClanMissions(GameServer&, Session& session, const CP_BANGPA_MISSION_LIST&) {
    const auto& clan = session.Playing->Self->OwnClan;
    if (!clan) return session.Send(SP_MUNPA_MISSION_LIST());
    clan->TellMissions(session);
}
static void TakeClanMission(GameServer&, Session& session, const CP_MUNPA_QUEST_ACCEPT& request) {
    constexpr int Accepts = 1;
    const auto& clan = session.Playing->Self->OwnClan;
    auto* mission =
        clan ? clan->Missions.Find([&](const auto& one) { return one.Quest == request._i32Index; }) : nullptr;
    const auto isOpen = [](const Clan::Mission& one) { return one.IsTaken && !one.IsPaid; };
    const bool accepts = request._i32Type == Accepts;
    SP_MUNPA_QUEST_ACCEPT answer;
    if (mission && !mission->IsDone &&
        (!accepts || clan->Done.Missions + std::ranges::count_if(clan->Missions, isOpen) < Clan::MostMissions))
        mission->IsTaken = accepts;
    else
        answer._i32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
    if (clan) clan->TellMissions(session);
}
static void PayClanMission(GameServer& server, Session& session, const CP_BANGPA_MISSION_REWARD& request) {
    const auto& clan = session.Playing->Self->OwnClan;
    auto* mission =
        clan ? clan->Missions.Find([&](const auto& one) { return one.Quest == request._i32RewardIndex; }) : nullptr;
    SP_BANGPA_MISSION_REWARD answer;
    answer._i32RewardIndex = request._i32RewardIndex;
    const bool isPaid = mission && mission->IsDone && !std::exchange(mission->IsPaid, true);
    if (!isPaid) answer._i32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
    if (!isPaid) return;
    ++clan->Done.Missions;
    constexpr int ForClan = 200'000, ExpOfClan = 100;
    clan->Give({.Coins = ForClan});
    clan->GiveExp(server.world, ExpOfClan, server.Clock());
    session.Send(clan->Treasury());
    PayQuest(*session.Playing, server.world, server.world.Quests.at(mission->Quest));
}
// Others than the clan has now. What has earned its reward keeps its place.
static void ChangeMissions(List<Clan::Mission>& missions) {
    constexpr int FirstQuest = 5001; // of six
    const List<Clan::Mission> before = missions;
    int quest = FirstQuest;
    for (Clan::Mission& mission : missions) {
        if (mission.IsDone && !mission.IsPaid) continue;
        while (std::ranges::any_of(before, [&](const Clan::Mission& one) { return one.Quest == quest; })) ++quest;
        mission = {.Quest = quest++};
    }
}
static void RenewMissions(GameServer&, Session& session, const CP_MUNPA_QUEST_RESET&) {
    const auto& clan = session.Playing->Self->OwnClan;
    SP_MUNPA_QUEST_RESET answer;
    if (clan && clan->Done.Renewals < Clan::MostRenewals) {
        ++clan->Done.Renewals;
        ChangeMissions(clan->Missions);
    } else {
        answer._i32Result = ENUM_ALL_ERROR_FAILED;
    }
    session.Send(answer);
    if (clan) clan->TellMissions(session);
}
static const Answers<ListClanMissions, TakeClanMission, PayClanMission, RenewMissions>
    requestsOfClanMissions(Stage::Playing);

} // namespace Server

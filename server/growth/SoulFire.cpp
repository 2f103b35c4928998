// Soul fires, which players light for stats as long as their energy lasts, and meditation. The chances are in the
// client's tables.
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/growth/Meditation.h"
#include "server/items/Bag.h"
#include "server/quests/Missions.h"

namespace Server {

namespace {
struct Fires {
    static constexpr int Kinds = 10, Steps = Limits::SoulFireSteps, Full = 25'000;
    int Energy = Full;
    std::array<int, Kinds> Reached{};
    std::array<uint8_t, static_cast<size_t>(Kinds) * Steps> Refined{};
    int Chosen = 0; // a bit for each fire that burns when the player lights them
    bool Burns = false;
    bool IsChosen(int fire) const { return (Chosen >> fire & 1) != 0; }
    bool IsBurning(int fire) const { return Burns && IsChosen(fire); }
    uint8_t& LevelOf(int fire, int step) { return Refined[static_cast<size_t>(fire * Steps + step - 1)]; }
};
struct Calm {
    int Points = 2000;
};

// The tables give chances in billionths.
bool Succeeds(GameServer& server, int chance) {
    return server.chance.Range(1, 1'000'000'000) <= chance;
}

const Table::Row* ReachedStep(const GameServer& server, const Fires& own, int fire) {
    return server.world.ClientTable("SoulFireInfo")
        .Find({{"group", fire + 1}, {"step", own.Reached[static_cast<size_t>(fire)]}});
}

const Table::Row* RefinedStep(const GameServer& server, int fire, int level) {
    return server.world.ClientTable("SoulFireEnchantInfo").Find({{"group", fire + 1}, {"level", level}});
}

// Counts the stats of the fires. While they don't burn, the chosen ones only count for the battle power that players
// see.
void CountFires(GameServer& server, Session& session) {
    Fires& own = session.Playing->Self->Of<Fires>();
    Hero::Gain all;
    for (int fire = 0; fire < Fires::Kinds; fire++) {
        Hero::Gain gain;
        if (const Table::Row* row = ReachedStep(server, own, fire)) gain.Add(row->Pairs("stats", "values"));
        for (int step = 1; step <= Fires::Steps; step++) {
            const int level = own.LevelOf(fire, step);
            const Table::Row* refined = level != 0 ? RefinedStep(server, fire, level) : nullptr;
            if (refined) gain.Add(*refined, "stat1", 3);
        }
        if (own.IsBurning(fire))
            for (const auto& [stat, value] : gain.Stats) all.Stats[stat] += value; // which also count for the power
        else if (own.IsChosen(fire))
            all.MorePower += session.Playing->Self->PowerOf(server.world, gain);
    }
    SetGain(*session.Playing, server.world, GainOf::SoulFires, all);
}

void CountMeditation(GameServer& server, Session& session) {
    const Hero& hero = *session.Playing->Self;
    Hero::Gain gain;
    for (const Table::Row& step : server.world.ClientTable("MeditationInfo").Rows()) {
        const auto tower = static_cast<size_t>(step.Int("tab"));
        if (tower >= hero.Meditation.size() || step.Int("step") > hero.Meditation[tower]) continue;
        gain.Add(step, "stat1", 4);
    }
    SetGain(*session.Playing, server.world, GainOf::Meditation, gain);
}

void TellFires(GameServer& server, Session& session) {
    const Fires& own = session.Playing->Self->Of<Fires>();
    SP_SOULFIRE_INFO info;
    info._i32SoulFireCount = own.Energy;
    for (size_t i = 0; i < own.Reached.size(); i++) info._i32SoulFireList[static_cast<int64_t>(i)] = own.Reached[i];
    for (size_t i = 0; i < own.Refined.size(); i++)
        info._ui8SoulFireEnchantList[static_cast<int64_t>(i)] = own.Refined[i];
    session.Send(info);
    SP_SOULFIRE_DETAIL_ONOFF chosen;
    chosen._bSoulFireDetailOnOff = own.Chosen;
    session.Send(chosen);
    SP_SOULFIRE_ONOFF burning;
    burning._i32Type = own.Burns;
    session.Send(burning);
    SP_MEDITATION_POINT points;
    points.i32MeditationPoint = session.Playing->Self->Of<Calm>().Points;
    session.Send(points);
    CountFires(server, session);
    CountMeditation(server, session);
}

int RaiseFire(GameServer& server, Session& session, int fire) {
    Hero& hero = *session.Playing->Self;
    Fires& own = hero.Of<Fires>();
    int& step = own.Reached[static_cast<size_t>(fire)];
    const Table::Row* next = server.world.ClientTable("SoulFireInfo").Find({{"group", fire + 1}, {"step", step + 1}});
    if (!next) return ENUM_ALL_ERROR_SOULFIRE_REFORCE_NUMBER_ERROR;
    if (hero.Level < next->Int("level")) return ENUM_ALL_ERROR_SOULFIRE_REFORCE_LEVEL;
    if (!Spend(*session.Playing, next->Int("item"), next->Int("count"))) return ENUM_ALL_ERROR_SOULFIRE_REFORCE_ITEM;
    if (!Succeeds(server, next->Int("chance"))) return ENUM_ALL_ERROR_SOULFIRE_REFORCE_FAIL;
    ++step;
    return SUCCESS;
}

int RefineSlot(GameServer& server, Session& session, int fire, int step) {
    Hero& hero = *session.Playing->Self;
    Fires& own = hero.Of<Fires>();
    const Table::Row* slot = server.world.ClientTable("SoulFireInfo").Find({{"group", fire + 1}, {"step", step}});
    if (!slot || slot->Int("canBeRefined") != 1 || own.Reached[static_cast<size_t>(fire)] < Fires::Steps)
        return ENUM_ALL_ERROR_SOULFIRE_ENCHANT_NOT_ALLOWED;
    uint8_t& level = own.LevelOf(fire, step);
    const Table::Row* next = RefinedStep(server, fire, level + 1);
    if (!next) return ENUM_ALL_ERROR_SOULFIRE_ENCHANT_STEP_ERROR;
    if (own.Energy < next->Int("soulFire")) return ENUM_ALL_ERROR_SOULFIRE_ENCHNAT_COST_SOUL;
    if (CountFree(hero, next->Int("item2")) < next->Int("count2") ||
        !Spend(*session.Playing, next->Int("item1"), next->Int("count1")))
        return ENUM_ALL_ERROR_SOULFIRE_ENCHNAT_COST_ITEM;
    Spend(*session.Playing, next->Int("item2"), next->Int("count2"));
    own.Energy -= next->Int("soulFire");
    SP_SOULFIRE_COUNT left;
    left._i32SoulFireCount = own.Energy;
    session.Send(left);
    if (!Succeeds(server, next->Int("chance"))) return Failure::SlotNotRefined;
    ++level;
    return SUCCESS;
}

// A fire is chosen when it reaches its first step. The player can leave it out later.
void ChooseNewFire(Session& session, int fire) {
    Fires& own = session.Playing->Self->Of<Fires>();
    if (own.Reached[static_cast<size_t>(fire)] != 1) return;
    own.Chosen |= 1 << fire;
    SP_SOULFIRE_DETAIL_ONOFF chosen;
    chosen._bSoulFireDetailOnOff = own.Chosen;
    session.Send(chosen);
}

void TryFire(GameServer& server, Session& session, const CP_SOULFIRE_ENFORCE& request) {
    const int fire = request._i32SoulFireNumber - 1, step = request._i32EnforceNumber;
    Fires& own = session.Playing->Self->Of<Fires>();
    SP_SOULFIRE_ENFORCE answer;
    answer._i32Type = request._i32Type;
    answer._i32SoulFireNumber = request._i32SoulFireNumber;
    answer._i32EnforceNumber = request._i32EnforceNumber;
    if (fire < 0 || fire >= Fires::Kinds) return session.Send(answer, ENUM_ALL_ERROR_SOULFIRE_NUMBER_ERROR);
    int result = SUCCESS;
    if (request._i32Type == SoulFireTry::Refine) {
        result = RefineSlot(server, session, fire, step);
        // Here the client counts levels from 0.
        if (result == SUCCESS) answer._i32EnchantResult = own.LevelOf(fire, step) - 1;
    } else {
        result = RaiseFire(server, session, fire);
        if (result == SUCCESS) {
            answer._i32EnforceNumber = own.Reached[static_cast<size_t>(fire)];
            ChooseNewFire(session, fire);
        }
    }
    session.Send(answer, result);
    if (result != SUCCESS) return;
    CountFires(server, session);
    CountMission(*session.Playing, server.world, GuideGoal::SoulFireRaised);
}

void LightFire(GameServer& server, Session& session, const CP_SOULFIRE_ONOFF& request) {
    constexpr int Lights = 1;
    SP_SOULFIRE_ONOFF answer;
    session.Playing->Self->Of<Fires>().Burns = request._i32Type == Lights;
    answer._i32Type = request._i32Type;
    session.Send(answer);
    CountFires(server, session);
}

void ChooseFires(GameServer& server, Session& session, const CP_SOULFIRE_DETAIL_ONOFF& request) {
    SP_SOULFIRE_DETAIL_ONOFF answer;
    session.Playing->Self->Of<Fires>().Chosen = request._bSoulFireDetailOnOff;
    answer._bSoulFireDetailOnOff = request._bSoulFireDetailOnOff;
    session.Send(answer);
    CountFires(server, session);
}

void Meditate(GameServer& server, Session& session, const CP_MEDITATION_TRY& request) {
    Hero& hero = *session.Playing->Self;
    SP_MEDITATION_TRY answer;
    answer.i32Meditation_Tap = request.i32Meditation_Tap;
    answer.i32Result = ENUM_ALL_ERROR_FAILED;
    const auto tower = static_cast<size_t>(request.i32Meditation_Tap);
    const Table::Row* next = tower < hero.Meditation.size()
                                 ? server.world.ClientTable("MeditationInfo")
                                       .Find({{"tab", request.i32Meditation_Tap}, {"step", hero.Meditation[tower] + 1}})
                                 : nullptr;
    int& points = hero.Of<Calm>().Points;
    if (next && points >= next->Int("cost")) {
        points -= next->Int("cost");
        answer.i32MeditationStep = ++hero.Meditation[tower];
        answer.i32Result = SUCCESS;
        SP_MEDITATION_POINT left;
        left.i32MeditationPoint = points;
        session.Send(left);
    }
    session.Send(answer);
    if (answer.i32Result == SUCCESS) CountMeditation(server, session);
}

// Each minute the burning fires use up energy; when it runs low, the client puts them out. While none burns, some
// energy comes back. Points for meditation come every minute.
const EachSecond burning([](GameServer& server, Session& session) {
    constexpr int EnergyOfRest = 60, Calmness = 5;
    if (server.Clock() % 60 != 0) return;
    GiveMeditation(session, Calmness);
    Fires& own = session.Playing->Self->Of<Fires>();
    if (!own.Burns) own.Energy = std::max(own.Energy, std::min(own.Energy + EnergyOfRest, Fires::Full));
    for (int fire = 0; fire < Fires::Kinds; fire++)
        if (const Table::Row* row = own.IsBurning(fire) ? ReachedStep(server, own, fire) : nullptr)
            own.Energy = std::max(0, own.Energy - row->Int("burns"));
    SP_SOULFIRE_COUNT left;
    left._i32SoulFireCount = own.Energy;
    session.Send(left);
});

const Greeting greetingOfSoulFire(TellFires);
const Answers<TryFire, LightFire, ChooseFires, Meditate> requestsOfSoulFire(Stage::Playing);
} // namespace

void GiveMeditation(Session& session, int points) {
    int& own = session.Playing->Self->Of<Calm>().Points;
    own += points;
    SP_MEDITATION_POINT now;
    now.i32MeditationPoint = own;
    session.Send(now);
}

} // namespace Server

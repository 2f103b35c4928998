// Soul fires, which players light for stats as long as their energy lasts. The chances are in the client's tables.
#include "protocol/Growth.h"
#include "protocol/SoulFires.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/items/Bag.h"
#include "server/quests/Missions.h"

namespace Server {

namespace {
// Keeps a player's fires, raises them step by step, refines their slots and turns both into stats.
// TellFires sends the whole state as a greeting; afterwards TryFire handles attempts to raise or
// refine, LightFire lights the fires or puts them out, and ChooseFires sets which ones take part.
// They share the Fires of the hero and call CountFires after a change, so that the stats follow. A
// handler that runs each second settles the energy once a minute. Fires count from 0 in this
// state, but from 1 in the tables and in the requests to raise or refine.
struct Fires {
    static constexpr int Kinds = Limits::RoomForFires, Steps = Limits::SoulFireSteps, Full = 25'000;
    int Energy = Full;
    // The step that each fire has reached, from 0 (not yet raised) to Steps.
    std::array<int, Kinds> Reached{};
    std::array<std::array<uint8_t, Steps>, Kinds> Slots{}; // the levels of each fire's slots
    int Chosen = 0;                                        // a bit for each fire that burns when the player lights them
    bool Burns = false;
    // A Chosen of 5, binary 101, stands for fires 0 and 2.
    bool IsChosen(int fire) const { return (Chosen >> fire & 1) != 0; }
    bool IsBurning(int fire) const { return Burns && IsChosen(fire); }
    int& StepOf(int fire) { return Reached[static_cast<size_t>(fire)]; }
    // Steps count from 1, places from 0. A step outside 1 to Steps makes at() throw, but fire
    // isn't checked, so callers must pass one from 0 to Kinds - 1.
    uint8_t& LevelOf(int fire, int step) { return Slots[static_cast<size_t>(fire)].at(static_cast<size_t>(step - 1)); }
    void ReadOlder(const Json& from) { // older servers have saved one list, with 24 slots of each fire
        constexpr int Each = 24;
        const Json older = from["Refined"];
        // The old list has its fires one after another, 24 places apart whatever Steps is now:
        // step 3 of fire 1 is at 24 + 3 - 1 = 26. The smaller of both counts keeps the reading
        // within the old list and the new slots.
        for (int fire = 0; fire < Kinds; fire++)
            for (int step = 1; step <= std::min(Each, Steps); step++)
                Keeping::Read(older[fire * Each + step - 1], LevelOf(fire, step));
    }
};

// The tables give chances as parts of this.
constexpr int Certain = 1'000'000'000;

// The rows for a step of a fire, and for a level of its slots. Null when there is no such step or level.
const Table::Row* StepRow(const GameServer& server, int fire, int step) {
    // RaiseFire asks for the step after the present one, so a fire at its last step ends here.
    if (step > Fires::Steps) return nullptr;
    return server.world.ClientTable("SoulFireInfo").Find({{"group", fire + 1}, {"step", step}});
}
const Table::Row* LevelRow(const GameServer& server, int fire, int level) {
    return server.world.ClientTable("SoulFireEnchantInfo").Find({{"group", fire + 1}, {"level", level}});
}

// Gathers what a fire gives: the stats of its reached step, and those of its refined slots. Slots
// at level 0 add nothing.
BurningFire FireOf(const GameServer& server, Fires& own, int fire) {
    constexpr int Stats = 3;
    BurningFire state;
    if (const Table::Row* row = StepRow(server, fire, own.StepOf(fire))) state.OfStep = row->Pairs("stats", "values");
    for (int step = 1; step <= Fires::Steps; step++) {
        const int level = own.LevelOf(fire, step);
        const Table::Row* refined = level != 0 ? LevelRow(server, fire, level) : nullptr;
        if (!refined) continue;
        BurningFire::Gains slot;
        // Stats and values alternate in neighbouring columns from "stat1" on, so the three pairs
        // are at offsets 0 and 1, 2 and 3, 4 and 5.
        for (int i = 0, column = refined->Place("stat1"); i < Stats; i++, column += 2)
            slot.Add({refined->Int(column), refined->Int(column + 1)});
        state.OfSlots.Add(std::move(slot));
    }
    return state;
}

// Counts the stats of the fires. While they don't burn, the chosen ones only count for the battle power that players
// see.
void CountFires(GameServer& server, Session& session) {
    Fires& own = session.Playing->Self->Of<Fires>();
    // Built anew on each call, so a fire that is neither burning nor chosen simply adds nothing.
    Hero::Gain all;
    for (int fire = 0; fire < Fires::Kinds; fire++) {
        Hero::Gain gain;
        gain.Add(StatsOfFire(FireOf(server, own, fire)));
        if (own.IsBurning(fire))
            for (const auto& [stat, value] : gain.Stats) all.Stats[stat] += value; // which also count for the power
        else if (own.IsChosen(fire))
            all.MorePower += session.Playing->Self->PowerOf(server.world, gain);
    }
    SetGain(*session.Playing, server.world, GainOf::SoulFires, all);
}

void TellChosen(Session& session) {
    SP_SOULFIRE_DETAIL_ONOFF chosen;
    chosen._bSoulFireDetailOnOff = session.Playing->Self->Of<Fires>().Chosen;
    session.Send(chosen);
}
void TellEnergy(Session& session) {
    SP_SOULFIRE_COUNT left;
    left._i32SoulFireCount = session.Playing->Self->Of<Fires>().Energy;
    session.Send(left);
}
void TellFires(GameServer& server, Session& session) {
    Fires& own = session.Playing->Self->Of<Fires>();
    SP_SOULFIRE_INFO info;
    info._i32SoulFireCount = own.Energy;
    for (size_t i = 0; i < own.Reached.size(); i++) info._i32SoulFireList[static_cast<int64_t>(i)] = own.Reached[i];
    for (int fire = 0; fire < Fires::Kinds; fire++)
        for (int step = 1; step <= Fires::Steps; step++)
            info._ui8SoulFireEnchantList[FireSlot{fire + 1, step}.Index()] = own.LevelOf(fire, step);
    session.Send(info);
    TellChosen(session);
    SP_SOULFIRE_ONOFF burning;
    burning._i32Type = own.Burns;
    session.Send(burning);
    CountFires(server, session);
}

// Tries to bring a fire to its next step. Spend comes after the checks and before the draw: a
// refusal costs nothing, while bad luck costs the items.
int RaiseFire(GameServer& server, Session& session, int fire) {
    Hero& hero = *session.Playing->Self;
    // A reference into the hero's state, so ++step below is the raise itself.
    int& step = hero.Of<Fires>().StepOf(fire);
    const Table::Row* next = StepRow(server, fire, step + 1);
    if (!next) return ENUM_ALL_ERROR_SOULFIRE_REFORCE_NUMBER_ERROR;
    if (hero.Level < next->Int("level")) return ENUM_ALL_ERROR_SOULFIRE_REFORCE_LEVEL;
    if (!Spend(*session.Playing, next->Int("item"), next->Int("count"))) return ENUM_ALL_ERROR_SOULFIRE_REFORCE_ITEM;
    if (!session.Playing->Succeeds(next->Int("chance"), Certain)) return ENUM_ALL_ERROR_SOULFIRE_REFORCE_FAIL;
    ++step;
    return SUCCESS;
}

int RefineSlot(GameServer& server, Session& session, int fire, int step) {
    Hero& hero = *session.Playing->Self;
    Fires& own = hero.Of<Fires>();
    const Table::Row* slot = StepRow(server, fire, step);
    // Slots can be refined only once the fire has reached its last step. A step beyond Steps has
    // no row and is turned away here, before LevelOf would throw.
    if (!slot || slot->Int("canBeRefined") != 1 || own.StepOf(fire) < Fires::Steps)
        return ENUM_ALL_ERROR_SOULFIRE_ENCHANT_NOT_ALLOWED;
    uint8_t& level = own.LevelOf(fire, step);
    const Table::Row* next = LevelRow(server, fire, level + 1);
    if (!next) return ENUM_ALL_ERROR_SOULFIRE_ENCHANT_STEP_ERROR;
    if (own.Energy < next->Int("soulFire")) return ENUM_ALL_ERROR_SOULFIRE_ENCHNAT_COST_SOUL;
    // The second item is only counted before the first is spent. Were both simply spent in turn, a
    // lack of the second would show after the first was gone.
    if (CountFree(hero, next->Int("item2")) < next->Int("count2") ||
        !Spend(*session.Playing, next->Int("item1"), next->Int("count1")))
        return ENUM_ALL_ERROR_SOULFIRE_ENCHNAT_COST_ITEM;
    Spend(*session.Playing, next->Int("item2"), next->Int("count2"));
    // Energy and items are used up whatever the draw brings, so the client learns of the energy
    // before the outcome is known.
    own.Energy -= next->Int("soulFire");
    TellEnergy(session);
    // Chances are in billionths: 250'000'000 would succeed one time in four.
    if (!session.Playing->Succeeds(next->Int("chance"), Certain)) return Failure::SlotNotRefined;
    ++level;
    return SUCCESS;
}

// A fire is chosen when it reaches its first step. The player can leave it out later.
void ChooseNewFire(Session& session, int fire) {
    Fires& own = session.Playing->Self->Of<Fires>();
    // Only the first step chooses the fire. At later steps this would bring back a fire that the
    // player has left out.
    if (own.StepOf(fire) != 1) return;
    // Fire 3 sets the bit 1 << 3 = 8 and leaves the others as they are.
    own.Chosen |= 1 << fire;
    TellChosen(session);
}

void TryFire(GameServer& server, Session& session, const CP_SOULFIRE_ENFORCE& request) {
    const int fire = request._i32SoulFireNumber - 1, step = request._i32EnforceNumber;
    Fires& own = session.Playing->Self->Of<Fires>();
    SP_SOULFIRE_ENFORCE answer;
    answer._i32Type = request._i32Type;
    answer._i32SoulFireNumber = request._i32SoulFireNumber;
    answer._i32EnforceNumber = request._i32EnforceNumber;
    // Must come before the fire is used as an index, which StepOf and LevelOf don't check.
    if (fire < 0 || fire >= Fires::Kinds) return session.Send(answer, ENUM_ALL_ERROR_SOULFIRE_NUMBER_ERROR);
    int result = SUCCESS;
    // A type other than Refine counts as an attempt to raise the fire. After a refinement to level
    // 1 the answer says 0.
    if (request._i32Type == SoulFireTry::Refine) {
        result = RefineSlot(server, session, fire, step);
        // Here the client counts levels from 0.
        if (result == SUCCESS) answer._i32EnchantResult = own.LevelOf(fire, step) - 1;
    } else {
        result = RaiseFire(server, session, fire);
        if (result == SUCCESS) {
            // Replaces the number from the request with the step now reached.
            answer._i32EnforceNumber = own.StepOf(fire);
            ChooseNewFire(session, fire);
        }
    }
    session.Send(answer, result);
    // A failure changes neither steps nor slots, so there are no stats to count again and no
    // progress for the mission.
    if (result != SUCCESS) return;
    CountFires(server, session);
    CountMission(*session.Playing, server.world, GuideGoal::SoulFireRaised);
}

void LightFire(GameServer& server, Session& session, const CP_SOULFIRE_ONOFF& request) {
    constexpr int Lights = 1;
    SP_SOULFIRE_ONOFF answer;
    // A type other than Lights puts the fires out. Which ones are chosen stays as it was, for the
    // next lighting.
    session.Playing->Self->Of<Fires>().Burns = request._i32Type == Lights;
    answer._i32Type = request._i32Type;
    session.Send(answer);
    CountFires(server, session);
}

void ChooseFires(GameServer& server, Session& session, const CP_SOULFIRE_DETAIL_ONOFF& request) {
    // The request brings the bits of all fires at once, not a change to a single one.
    session.Playing->Self->Of<Fires>().Chosen = request._bSoulFireDetailOnOff;
    TellChosen(session);
    CountFires(server, session);
}

// Each minute the burning fires use up energy; when it runs low, the client puts them out. While none burns, some
// energy comes back.
const EachSecond burning([](GameServer& server, Session& session) {
    constexpr int EnergyOfRest = 60;
    // The handler is called each second, but goes on only when the clock is at a full minute.
    if (server.Clock() % Days::Minute != 0) return;
    Fires& own = session.Playing->Self->Of<Fires>();
    // Rest stops at Full: 24'980 becomes 25'000, not 25'040. It depends on Burns alone, so lit
    // fires of which none is chosen neither use energy nor regain it.
    if (!own.Burns && own.Energy < Fires::Full) own.Energy = std::min(own.Energy + EnergyOfRest, Fires::Full);
    // Each burning fire takes the amount of its own step, so several together drain faster. The
    // energy stops at 0.
    for (int fire = 0; fire < Fires::Kinds; fire++)
        if (const Table::Row* row = own.IsBurning(fire) ? StepRow(server, fire, own.StepOf(fire)) : nullptr)
            own.Energy = std::max(0, own.Energy - row->Int("burns"));
    TellEnergy(session);
});

const Greeting greetingOfSoulFire(TellFires);
const Answers<TryFire, LightFire, ChooseFires> requestsOfSoulFire(Stage::Playing);
} // namespace

} // namespace Server

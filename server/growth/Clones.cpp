// Clones of a character. Everybody has two, and a charm adds more. A clone hunts for an hour and gathers what its prey
// leaves behind. Its fights are in field/FieldClones.cpp.
#include "protocol/Combat.h"
#include "protocol/Growth.h"
#include "protocol/KnownNumbers.h"
#include "protocol/Limits.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/Network.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Retired.h"
#include "server/field/KillPay.h"
#include "server/items/Presets.h"
#include "server/social/Chat.h"

namespace Server {

namespace {
constexpr int MostClones = Limits::Clones;

struct ClonePresence {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // a server that begins anew has no clones on its maps
    uint32_t Id = 0;                                         // its number on its present map; 0: it isn't on a map
};
struct Clone {
    std::string Name;
    ClonePresence There;
    enum State {
        IsReady,
        Hunts,     // for an hour, unless it is called back or falls
        Rests,     // since it was called back
        HasFallen, // lies there for some seconds, and then rests for longer
    };
    State Now = IsReady;
    uint32_t Since = 0, Until = 0; // when this began, and when the clone is ready again
    int LostHp = 0, LostMp = 0;    // how much life and energy it lacks to be as healthy as its master can be
    stCloneSetting Setting{.i32PresetNumber = 1,
                           .i32CloneType = CloneRole::Hunts,
                           .i32Setting1 = stCloneSetting::Spares,
                           .i32Setting2 = stCloneSetting::PicksUp};

    bool IsInField() const { return There.Id != 0; } // true also while it lies there after it has fallen
    bool IsWhole() const { return LostHp == 0 && LostMp == 0; }
    void Begin(State what, uint32_t now, uint32_t seconds) {
        Now = what;
        Since = now;
        Until = now + seconds;
    }
    void ReadOlder(const Json& from) {
        // Older servers have saved when the last hunt ends. If that is over by now, the clone is soon ready.
        if (!from.Has("Now") && Until != 0) Now = Hunts;
    }
};
Clone NewClone(int place) { // place: from 0
    return {.Name = "분신 " + std::to_string(place + 1)};
}
struct Clones {
    List<Clone> All{NewClone(0), NewClone(1)};
    int Coins = 0, Exp = 0;
    List<OwnedItem> Gathered, Retired; // Retired: see server/Retired.h
};
Clones& ClonesOf(Session& session) {
    return session.Playing->Self->Of<Clones>();
}
Clone* Find(Session& session, int place) {
    List<Clone>& all = ClonesOf(session).All;
    return all.Has(place) ? &all[place] : nullptr;
}

// The preset of equipment that a clone wears, from 0. Only its settings count them from 1.
int PresetIn(const stCloneSetting& setting) {
    return std::max<int>(setting.i32PresetNumber, 1) - 1;
}
// The stats that the hero would have in another preset of equipment. He wears it for as long as they are computed.
HeroStats StatsIn(int preset, Hero& hero, const World& world) {
    const int worn = std::exchange(hero.Set, preset);
    const HeroStats stats = hero.Stats(world);
    hero.Set = worn;
    return stats;
}
// The clone is as strong as its master would be in the preset of equipment that is set for it.
Field::CloneOrders OrdersFor(const GameServer& server, Session& session, const Clone& clone) {
    const int preset = std::min(PresetIn(clone.Setting), Hero::Sets - 1); // older servers have kept any number
    return {clone.Setting.i32CloneType, clone.Setting.i32Setting1 == stCloneSetting::Spares,
            StatsIn(preset, *session.Playing->Self, server.world)};
}

void TellClones(GameServer& server, Session& session, const CP_CLONE_INFO_LIST& = {}) {
    SP_CLONE_INFO_LIST answer;
    for (int i = 0; i < MostClones; ++i) {
        const Clone* clone = Find(session, i);
        stCloneInfo& told = answer.stCloneList[i];
        told.i32CloneArrayToUser = clone ? i : -1;
        if (!clone) continue;
        const bool hunts = clone->Now == Clone::Hunts, isReady = clone->Now == Clone::IsReady;
        const HeroStats stats = OrdersFor(server, session, *clone).Stats;
        told.i32MaxHp = stats.MaxHp;
        told.i32MaxMp = stats.MaxMp;
        told.i32CurrentHp = std::max(0, stats.MaxHp - clone->LostHp);
        told.i32CurrentMp = std::max(0, stats.MaxMp - clone->LostMp);
        told.i32SummonStartTimestamp = static_cast<int>(hunts ? clone->Since : 0);
        told.i32SummonEndTimestamp = static_cast<int>(hunts ? clone->Until : 0);
        told.i32SummonCoolTimestamp = static_cast<int>(hunts || isReady ? 0 : clone->Until);
        using enum ENUM_CLONE_SUMMON_STATE;
        told.eCloneSummonState = static_cast<int>(hunts                            ? ENUM_CLONE_SUMMON_STATE_AUTO_HUNT
                                                  : clone->Now == Clone::HasFallen ? ENUM_CLONE_SUMMON_STATE_DIE
                                                                                   : ENUM_CLONE_SUMMON_STATE_IDLE);
        told.strCloneName = clone->Name;
    }
    session.Send(answer);
}
void TellGathered(GameServer&, Session& session, const CP_UPDATE_CLONE_INVEN& = {}) {
    const Clones& own = ClonesOf(session);
    SP_UPDATE_CLONE_INVEN answer;
    answer.i32Coin = own.Coins;
    answer.i32Exp = own.Exp;
    // Older servers let them gather more than there is room for.
    const int told = std::min(own.Gathered.Count(), Limits::CloneThings);
    for (int i = 0; i < told; ++i) answer.stCloneItemList[i] = own.Gathered[i].Record();
    session.Send(answer);
}
void TellSettings(GameServer&, Session& session, const CP_UPDATE_CLONE_SETTING_INFO& = {}) {
    SP_UPDATE_CLONE_SETTING_INFO answer;
    for (int i = 0; i < MostClones; ++i)
        if (const Clone* clone = Find(session, i)) answer.stCloneSetting[i] = clone->Setting;
    session.Send(answer);
}

void Come(GameServer& server, Session& session, Clone& clone) {
    const Field::CloneOrders orders = OrdersFor(server, session, clone);
    const int life = std::max(1, orders.Stats.MaxHp - clone.LostHp);
    clone.There.Id = server.FieldOf(session).CallClone(*session.Playing, clone.Name, orders, life);
}
void Go(GameServer& server, Session& session, Clone& clone) {
    server.FieldOf(session).DismissClone(std::exchange(clone.There.Id, 0));
}
void TellOf(Session& session, int what, uint32_t id) {
    SP_CLONE_SUMMON_PROCESS news;
    news.i32Type = what;
    news.ui32FieldUnique = id;
    session.Send(news);
}

// Makes the clone ready again when its time is over, and takes a fallen one away after some seconds. Returns whether
// that has changed anything, of which the client must be told: its windows only count down.
bool EndItsTime(GameServer& server, Session& session, Clone& clone) {
    constexpr uint32_t LiesFor = 5;
    const uint32_t now = server.Clock();
    const bool isReady = clone.Now != Clone::IsReady && now >= clone.Until;
    const bool isTakenAway = clone.Now == Clone::HasFallen && clone.IsInField() && now >= clone.Since + LiesFor;
    if (!isReady && !isTakenAway) return false;
    if (clone.IsInField()) {
        if (clone.Now == Clone::Hunts) TellOf(session, SP_CLONE_SUMMON_PROCESS::HasGone, clone.There.Id);
        Go(server, session, clone);
    }
    if (isReady) clone.Now = Clone::IsReady;
    return true;
}

void Summon(GameServer& server, Session& session, const CP_CLONE_SUMMON_PROCESS& request) {
    constexpr uint32_t Rest = 30;
    const uint32_t now = server.Clock();
    Clone* clone = Find(session, request.i32CloneIndex);
    if (clone && EndItsTime(server, session, *clone)) TellClones(server, session);
    const bool isSummoned = request.i32RequestType == CloneCall::Summon;
    SP_CLONE_SUMMON_PROCESS answer;
    answer.i32Type = isSummoned ? answer.HasCome : answer.HasGone;
    if (isSummoned && clone && clone->Now == Clone::IsReady) {
        clone->Begin(Clone::Hunts, now, Days::Hour);
        Come(server, session, *clone);
        answer.ui32FieldUnique = clone->There.Id;
    } else if (request.i32RequestType == CloneCall::CallBack && clone && clone->Now == Clone::Hunts) {
        clone->Begin(Clone::Rests, now, Rest);
        answer.ui32FieldUnique = clone->There.Id;
        Go(server, session, *clone);
    } else {
        answer.i32Result = ENUM_ALL_ERROR_FAILED;
    }
    session.Send(answer);
}
void Rename(GameServer& server, Session& session, const CP_UPDATE_CLONE_NAME& request) {
    Clone* clone = Find(session, request.i32CloneIndex);
    SP_UPDATE_CLONE_NAME answer;
    answer.i32CloneIndex = request.i32CloneIndex;
    answer.strName = request.strName;
    if (clone && !request.strName.Text().empty()) {
        clone->Name = Typed(request.strName.Text());
        server.FieldOf(session).NameClone(clone->There.Id, clone->Name);
    } else
        answer.i32Result = clone ? ENUM_ALL_ERROR_CHANGE_NAME_CLONE_EMPTY : ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
}
void Set(GameServer&, Session& session, const CP_UPDATE_CLONE_SETTING& request) {
    SP_UPDATE_CLONE_SETTING answer;
    answer.i32CloneIndex = request.i32CloneIndex;
    answer.stCloneSetting = request.stCloneSetting;
    Clone* clone = Find(session, request.i32CloneIndex);
    if (clone && HasPreset(session, PresetIn(request.stCloneSetting))) {
        clone->Setting = request.stCloneSetting;
    } else {
        answer.i32Result = ENUM_ALL_ERROR_FAILED;
    }
    session.Send(answer);
}
void OpenPlace(GameServer& server, Session& session, const CP_OPEN_CLONE_COUNT&) {
    List<Clone>& all = ClonesOf(session).All;
    SP_OPEN_CLONE_COUNT answer;
    if (all.Count() >= MostClones)
        answer.i32Result = ENUM_ALL_ERROR_FAILED;
    else if (Spend(*session.Playing, KnownItem::CloneCharm, 1))
        all.Add(NewClone(all.Count()));
    else
        answer.i32Result = ENUM_ALL_ERROR_ADD_CLONE_ITEM_COUNT;
    session.Send(answer);
    TellClones(server, session);
    TellSettings(server, session);
}

// Items that don't fit into the player's bag stay with the clones, and so does experience beyond one level, which would
// be cut off.
void TakeGathered(GameServer& server, Session& session, const CP_CLONE_INVEN_TRADE_ITEM&) {
    Clones& own = ClonesOf(session);
    Player& player = *session.Playing;
    List<OwnedItem> left;
    for (const OwnedItem& item : own.Gathered)
        if (!HasRoomForAll(*player.Self, server.world, {{item.Index, item.Count}}))
            left.Add(item);
        else
            HandLoot(player, server.world.Items.at(item.Index), item.Count);
    own.Gathered = left;
    GiveMoney(player, std::exchange(own.Coins, 0));
    const int64_t learned = std::min<int64_t>(own.Exp, server.world.ExpNeeded(player.Self->Level));
    own.Exp -= static_cast<int>(std::min(learned, GiveExp(player, learned, server.world)));
    session.Send(SP_CLONE_INVEN_TRADE_ITEM());
    if (!own.Gathered.Empty()) server.Refuse(session, EUNM_ALL_ERROR_CLONE_TRADE_ITEM_USER_INVEN_ADD);
}

// How much life or energy is still missing after another second without a fight.
int AfterRest(int lost) {
    constexpr int Part = 10;
    return std::max(0, lost - 1 - lost / Part);
}
// Sets the missing life and energy, and tells the client if they have changed.
void SetLost(Session& session, int place, const HeroStats& stats, int hp, int mp) {
    Clone& clone = ClonesOf(session).All[place];
    if (clone.LostHp == hp && clone.LostMp == mp) return;
    clone.LostHp = hp;
    clone.LostMp = mp;
    SP_UpdateMyHP_MP_PC health;
    health.iType = place;
    health.iCurHP = stats.MaxHp - clone.LostHp;
    health.iCurMP = stats.MaxMp - clone.LostMp;
    session.Send(health);
}
void Loot(GameServer& server, Session& session, const Clone& clone, const NpcKind& prey) {
    Clones& own = ClonesOf(session);
    const KillPay pay = PayForKill(*session.Playing->Self, server.world, prey, server.Clock(), HuntedBy::Clone);
    own.Coins += static_cast<int>(pay.CoinsOf(prey.Coins));
    own.Exp += static_cast<int>(pay.ExpOf(prey.Exp));
    for (const Drop& drop : prey.Drops) {
        if (clone.Setting.i32Setting2 != stCloneSetting::PicksUp || !pay.Leaves(drop, server.chance)) continue;
        const int freePlaces = Limits::CloneThings - own.Gathered.Count();
        const auto places = Put({server.accounts.NumberForItem(), drop.Item, drop.Least},
                                server.world.Items.at(drop.Item), own.Gathered, freePlaces, &server.accounts);
        if (!places) continue;
        for (const int place : *places) {
            SP_INSERT_CLONE_INVEN found;
            found.stCloneItemList = own.Gathered[place].Record();
            session.Send(found);
        }
    }
}
// Takes over what the clone has lost and won on the map since the last second. Returns whether it has fallen.
bool FollowInField(GameServer& server, Session& session, int place) {
    constexpr int EnergyOfBlow = 2;
    constexpr uint32_t RestAfterFall = 120;
    Clones& own = ClonesOf(session);
    Clone& clone = own.All[place];
    Field& field = server.FieldOf(session);
    // The master's level or equipment may have changed.
    const Field::CloneOrders orders = OrdersFor(server, session, clone);
    field.OrderClone(clone.There.Id, orders);
    const Field::CloneNews news = field.NewsOfClone(clone.There.Id);
    const HeroStats& stats = orders.Stats;
    const int tired = std::min(clone.LostMp + EnergyOfBlow, stats.MaxMp - 1);
    SetLost(session, place, stats, std::clamp(stats.MaxHp - news.Life, 0, stats.MaxHp),
            news.HasStruck ? tired : AfterRest(clone.LostMp));
    for (const NpcKind* prey : news.Slain) Loot(server, session, clone, *prey);
    if (!news.Slain.Empty()) {
        SP_UPDATE_CLONE_EXPCOIN gains;
        gains.i32Exp = own.Exp;
        gains.i32Coin = own.Coins;
        session.Send(gains);
    }
    if (news.Life > 0) return false;
    clone.Begin(Clone::HasFallen, server.Clock(), RestAfterFall);
    TellOf(session, SP_CLONE_SUMMON_PROCESS::HasFallen, clone.There.Id);
    return true;
}
// Moves one clone on by a second. Returns whether the client must be told of it anew.
bool GoOn(GameServer& server, Session& session, int place) {
    Clone& clone = ClonesOf(session).All[place];
    const bool hasChanged = EndItsTime(server, session, clone);
    if (clone.Now == Clone::HasFallen) return hasChanged; // it only recovers once its rest is over
    if (clone.IsInField()) return FollowInField(server, session, place) || hasChanged;
    if (!clone.IsWhole())
        SetLost(session, place, OrdersFor(server, session, clone).Stats, AfterRest(clone.LostHp),
                AfterRest(clone.LostMp));
    return hasChanged;
}
void Hunt(GameServer& server, Session& session) {
    bool areNew = false;
    for (int place = 0; place < ClonesOf(session).All.Count(); ++place)
        if (GoOn(server, session, place)) areNew = true;
    if (areNew) TellClones(server, session);
}

const Answers<TellClones, TellGathered, TellSettings, Summon, Rename, Set, OpenPlace, TakeGathered>
    requestsOfClones(Stage::Playing);
const EachSecond hunting(Hunt);
const EachSignIn retiredFinds([](Hero& hero, const World& world) {
    Clones& own = hero.Of<Clones>();
    SetThingsAside(world.Items, own.Gathered, Limits::CloneThings, own.Retired);
});
// The client never asks for the settings and the gathered items, so they are sent on each arrival in a map.
const Greeting greetingOfClones([](GameServer& server, Session& session) {
    TellSettings(server, session);
    TellGathered(server, session);
    for (Clone& clone : ClonesOf(session).All) { // clones that still hunt follow their master to the new map
        if (const uint32_t before = std::exchange(clone.There.Id, 0))
            TellOf(session, SP_CLONE_SUMMON_PROCESS::HasGone, before);
        if (clone.Now != Clone::Hunts || server.Clock() >= clone.Until) continue;
        Come(server, session, clone);
        TellOf(session, SP_CLONE_SUMMON_PROCESS::HasCome, clone.There.Id);
    }
});
} // namespace

} // namespace Server

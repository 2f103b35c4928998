// Clones: everybody has two, which hunt for an hour and gather what wild dogs leave behind. A charm opens places for
// more.
#include "protocol/Combat.h"
#include "protocol/Growth.h"
#include "server/Days.h"
#include "server/Feature.h"

namespace Server {

namespace {
constexpr int MostClones = 5, MostGathered = 100;

// As the clients of its map know it.
struct FieldId {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    uint32_t Number = 0; // 0: it isn't there
};
struct Clone {
    std::string Name;
    FieldId Id;
    uint32_t Since = 0, Until = 0; // of its hunt
    uint32_t ReadyAt = 0;          // after it
    int LostHp = 0, LostMp = 0;    // of what its master has at most
    stCloneSetting Setting{.i32PresetNumber = 1, .i32CloneType = 1, .i32Setting1 = 1, .i32Setting2 = 1};
};
constexpr const char* CloneNames[MostClones] = {"분신 1", "분신 2", "분신 3", "분신 4", "분신 5"};
struct Clones {
    List<Clone> All{{.Name = CloneNames[0]}, {.Name = CloneNames[1]}};
    int Coins = 0, Exp = 0;
    List<OwnedItem> Gathered;
};
Clones& ClonesOf(Session& session) {
    return session.Playing->Self->Of<Clones>();
}
Clone* Find(Session& session, int place) {
    List<Clone>& all = ClonesOf(session).All;
    return all.Has(place) ? &all[place] : nullptr;
}

void TellClones(GameServer& server, Session& session, const CP_CLONE_INFO_LIST& = {}) {
    enum { Idle, Hunting };
    const HeroStats stats = session.Playing->Self->Stats(server.world);
    SP_CLONE_INFO_LIST answer;
    for (int i = 0; i < MostClones; ++i) {
        const Clone* clone = Find(session, i);
        stCloneInfo& told = answer.stCloneList[i];
        told.i32CloneArrayToUser = clone ? i : -1;
        if (!clone) continue;
        const bool hunts = clone->Until > server.Clock();
        told.i32MaxHp = stats.MaxHp;
        told.i32MaxMp = stats.MaxMp;
        told.i32CurrentHp = std::max(0, stats.MaxHp - clone->LostHp);
        told.i32CurrentMp = std::max(0, stats.MaxMp - clone->LostMp);
        told.i32SummonStartTimestamp = static_cast<int>(hunts ? clone->Since : 0);
        told.i32SummonEndTimestamp = static_cast<int>(hunts ? clone->Until : 0);
        told.i32SummonCoolTimestamp = static_cast<int>(clone->ReadyAt > server.Clock() ? clone->ReadyAt : 0);
        told.eCloneSummonState = hunts ? Hunting : Idle;
        told.strCloneName = clone->Name;
    }
    session.Send(answer);
}
void TellGathered(GameServer&, Session& session, const CP_UPDATE_CLONE_INVEN& = {}) {
    const Clones& own = ClonesOf(session);
    SP_UPDATE_CLONE_INVEN answer;
    answer.i32Coin = own.Coins;
    answer.i32Exp = own.Exp;
    for (int i = 0; i < own.Gathered.Count(); ++i) answer.stCloneItemList[i] = own.Gathered[i].Record();
    session.Send(answer);
}
void TellSettings(GameServer&, Session& session, const CP_UPDATE_CLONE_SETTING_INFO& = {}) {
    SP_UPDATE_CLONE_SETTING_INFO answer;
    for (int i = 0; i < MostClones; ++i)
        if (const Clone* clone = Find(session, i)) answer.stCloneSetting[i] = clone->Setting;
    session.Send(answer);
}

enum { HasCome = 0, HasGone = 2 };
void Come(GameServer& server, Session& session, Clone& clone) {
    clone.Id.Number = server.FieldOf(session).CallClone(*session.Playing, clone.Name);
}
void Go(GameServer& server, Session& session, Clone& clone) {
    server.FieldOf(session).DismissClone(std::exchange(clone.Id.Number, 0));
}
void TellOf(Session& session, int what, uint32_t id) {
    SP_CLONE_SUMMON_PROCESS news;
    news.i32Type = what;
    news.ui32FieldUnique = id;
    session.Send(news);
}

void Summon(GameServer& server, Session& session, const CP_CLONE_SUMMON_PROCESS& request) {
    enum { Call = 1, CallBack = 2 };
    constexpr uint32_t Rest = 30;
    Clone* clone = Find(session, request.i32CloneIndex);
    const bool hunts = clone && clone->Until > server.Clock();
    SP_CLONE_SUMMON_PROCESS answer;
    answer.i32Type = request.i32RequestType == Call ? int{HasCome} : int{HasGone};
    if (request.i32RequestType == Call && clone && !hunts && clone->ReadyAt <= server.Clock()) {
        clone->Since = server.Clock();
        clone->Until = clone->Since + Days::Hour;
        Come(server, session, *clone);
        answer.ui32FieldUnique = clone->Id.Number;
    } else if (request.i32RequestType == CallBack && hunts) {
        clone->Until = server.Clock();
        clone->ReadyAt = clone->Until + Rest;
        answer.ui32FieldUnique = clone->Id.Number;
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
        clone->Name = request.strName.Text();
        server.FieldOf(session).NameClone(clone->Id.Number, clone->Name);
    } else
        answer.i32Result = clone ? ENUM_ALL_ERROR_CHANGE_NAME_CLONE_EMPTY : ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
}
void Set(GameServer&, Session& session, const CP_UPDATE_CLONE_SETTING& request) {
    SP_UPDATE_CLONE_SETTING answer;
    answer.i32CloneIndex = request.i32CloneIndex;
    answer.stCloneSetting = request.stCloneSetting;
    if (Clone* clone = Find(session, request.i32CloneIndex))
        clone->Setting = request.stCloneSetting;
    else
        answer.i32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
}
void OpenPlace(GameServer& server, Session& session, const CP_OPEN_CLONE_COUNT&) {
    constexpr int Charm = 6302;
    List<Clone>& all = ClonesOf(session).All;
    SP_OPEN_CLONE_COUNT answer;
    if (all.Count() >= MostClones)
        answer.i32Result = ENUM_ALL_ERROR_FAILED;
    else if (Spend(*session.Playing, Charm, 1))
        all.Add({.Name = CloneNames[all.Count()]});
    else
        answer.i32Result = ENUM_ALL_ERROR_ADD_CLONE_ITEM_COUNT;
    session.Send(answer);
    TellClones(server, session);
    TellSettings(server, session);
}

// What finds no room stays with them.
void TakeGathered(GameServer& server, Session& session, const CP_CLONE_INVEN_TRADE_ITEM&) {
    Clones& own = ClonesOf(session);
    Player& player = *session.Playing;
    own.Gathered.RemoveAll(
        [&](const OwnedItem& item) { return GiveItem(player, server.world.Items.at(item.Index), item.Count); });
    GiveMoney(player, std::exchange(own.Coins, 0), 0);
    GiveExp(player, std::exchange(own.Exp, 0), server.world);
    session.Send(SP_CLONE_INVEN_TRADE_ITEM());
    if (!own.Gathered.Empty()) server.Refuse(session, EUNM_ALL_ERROR_CLONE_TRADE_ITEM_USER_INVEN_ADD);
}
// A fight costs life and energy, which come back until the next. Nobody falls.
void Fare(GameServer& server, Session& session, int place, int wounds) {
    constexpr int Energy = 6, Part = 10; // of what is lost, each second
    Clone& clone = ClonesOf(session).All[place];
    const HeroStats stats = session.Playing->Self->Stats(server.world);
    const auto change = [wounds](int& lost, int most, int cost) {
        lost = std::clamp(lost + (wounds > 0 ? cost : -1 - lost / Part), 0, std::max(0, most - 1));
        return most - lost;
    };
    SP_UpdateMyHP_MP_PC health;
    health.iType = place;
    health.iCurHP = change(clone.LostHp, stats.MaxHp, wounds);
    health.iCurMP = change(clone.LostMp, stats.MaxMp, Energy);
    session.Send(health);
}
void Hunt(GameServer& server, Session& session) {
    constexpr int Prey = 2003, EverySeconds = 10, PicksUp = 1, Blows = 2;
    Clones& own = ClonesOf(session);
    const NpcKind& prey = server.world.Npcs.at(Prey);
    for (int place = 0; place < own.All.Count(); ++place) {
        Clone& clone = own.All[place];
        if (clone.Id.Number != 0 && clone.Until <= server.Clock()) { // its hour is over
            TellOf(session, HasGone, clone.Id.Number);
            Go(server, session, clone);
        }
        const bool fights = clone.Until > server.Clock() && (server.Clock() - clone.Since) % EverySeconds == 0;
        if (fights || clone.LostHp > 0 || clone.LostMp > 0)
            Fare(server, session, place, fights ? Blows * prey.Attack : 0);
        if (!fights) continue;
        own.Coins += prey.Coins;
        own.Exp += prey.Exp;
        const bool picksUp = clone.Setting.i32Setting2 == PicksUp;
        for (const Drop& drop : prey.Drops) {
            if (!picksUp || !server.chance.Percent(drop.Percent)) continue;
            const OwnedItem* item = Put({server.accounts.NextItem()++, drop.Item, drop.Least},
                                        server.world.Items.at(drop.Item), own.Gathered, MostGathered);
            if (!item) continue;
            SP_INSERT_CLONE_INVEN found;
            found.stCloneItemList = item->Record();
            session.Send(found);
        }
        SP_UPDATE_CLONE_EXPCOIN news;
        news.i32Exp = own.Exp;
        news.i32Coin = own.Coins;
        session.Send(news);
    }
}

const Answers<TellClones, TellGathered, TellSettings, Summon, Rename, Set, OpenPlace, TakeGathered>
    requestsOfClones(Stage::Playing);
const EachSecond hunting(Hunt);
// The client never asks for these by itself.
const Greeting greetingOfClones([](GameServer& server, Session& session) {
    TellSettings(server, session);
    TellGathered(server, session);
    for (Clone& clone : ClonesOf(session).All) { // they follow to another map
        if (const uint32_t before = std::exchange(clone.Id.Number, 0)) TellOf(session, HasGone, before);
        if (clone.Until <= server.Clock()) continue;
        Come(server, session, clone);
        TellOf(session, HasCome, clone.Id.Number);
    }
});
} // namespace

} // namespace Server

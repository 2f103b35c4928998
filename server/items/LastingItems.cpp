#include "server/items/LastingItems.h"

#include "protocol/Items.h"
#include "protocol/Limits.h"
#include "protocol/enums/Items.h"
#include "server/Feature.h"
#include "server/Player.h"
#include "server/items/Bag.h"

namespace Server {

// Items that put on a buff (Special) aren't among these: clients are told of the buff instead.
LastingItems::LastingItems(const World& world) {
    for (const Table::Row& row : world.ClientTable("ItemInfo").Rows())
        if (const ItemKind& item = world.Items.at(row.Int("index"));
            item.Is(ItemDetailType::STATGAINER) && item.Special == 0 && row.Int("durationMs") > 0)
            All[item.Index] = {item.Group == 0, row.Int("durationMs") / 1000}; // talismans have no group
}

namespace {
struct EffectsOfItems {
    std::map<int, uint32_t> Ends; // seconds since 1970
    std::map<int, int> ForGood;   // how many pills with a permanent effect the player has taken
    bool FollowEachOther = false; // whether another talisman of the same kind is used when one ends
};

void TellEffect(Player& player, const World& world, int item, uint32_t seconds) {
    SP_Bujeog_Buff news;
    news.iType = world.Of<LastingItems>().All.at(item).IsTalisman ? news.Talisman : news.Short;
    news.iItemIndex = item;
    news.dwRemainSecond = seconds; // 0: the effect has ended
    player.Link.Send(news);
}

void CountEffects(Player& player, const World& world) {
    const EffectsOfItems& own = player.Self->Of<EffectsOfItems>();
    Hero::Gain gain;
    const auto add = [&](int item, int count) {
        const auto kind = world.Items.find(item); // the tables may have lost it since, see Retired.h
        if (kind == world.Items.end()) return;
        for (const auto& [option, values] : kind->second.Stats) gain.Add(option, values[0] * count);
    };
    for (const auto& [item, end] : own.Ends) add(item, 1);
    for (const auto& [item, count] : own.ForGood) add(item, count);
    SetGain(player, world, GainOf::LastingItems, gain);
}

// Starts the effect, or lets it last its full time again.
void BeginEffect(Player& player, const World& world, int item) {
    const auto seconds = static_cast<uint32_t>(world.Of<LastingItems>().All.at(item).Seconds);
    player.Self->Of<EffectsOfItems>().Ends[item] = player.Clock() + seconds;
    TellEffect(player, world, item, seconds);
}

// Of each group only the thing works that was used last. Ends the others, in whichever way their effects are kept.
void EndOthersOfGroup(Player& player, const World& world, const ItemKind& kind) {
    if (kind.Group == 0) return;
    std::map<int, uint32_t>& ends = player.Self->Of<EffectsOfItems>().Ends;
    std::map<int, int64_t>& buffs = player.Self->Buffs;
    for (const auto& [index, other] : world.Items) {
        if (other.Group != kind.Group || index == kind.Index) continue;
        if (ends.erase(index) != 0) TellEffect(player, world, index, 0);
        if (other.Buff() != kind.Buff() && buffs.contains(other.Buff())) buffs[other.Buff()] = player.Now;
    }
}

void EndEffects(GameServer& server, Session& session) {
    Player& player = *session.Playing;
    const bool isAlive = player.IsAlive();
    const auto& kinds = server.world.Of<LastingItems>().All;
    std::map<int, uint32_t>& ends = player.Self->Of<EffectsOfItems>().Ends;
    std::vector<int> ended, next; // `next`: talismans of which another one may be used
    for (const auto& [item, end] : ends) {
        const bool isKnown = kinds.contains(item); // false when the tables have changed since
        if (isKnown && isAlive && player.Clock() < end) continue;
        ended.push_back(item);
        if (!isKnown) continue;
        TellEffect(player, server.world, item, 0);
        if (isAlive && kinds.at(item).IsTalisman) next.push_back(item);
    }
    if (ended.empty()) return;
    for (const int item : ended) ends.erase(item);
    if (player.Self->Of<EffectsOfItems>().FollowEachOther)
        for (const int talisman : next)
            if (Spend(player, talisman, 1)) BeginEffect(player, server.world, talisman);
    CountEffects(player, server.world);
}

void TellWhetherTheyFollow(Session& session) {
    SP_BujeogAuto answer;
    answer.iOnOff = session.Playing->Self->Of<EffectsOfItems>().FollowEachOther;
    session.Send(answer);
}
void LetThemFollow(GameServer&, Session& session, const CP_BujeogAuto& request) {
    session.Playing->Self->Of<EffectsOfItems>().FollowEachOther = request.iOnOff != 0;
    TellWhetherTheyFollow(session);
}

void TellEffects(GameServer& server, Session& session) {
    Player& player = *session.Playing;
    TellWhetherTheyFollow(session);
    for (const auto& [item, end] : player.Self->Of<EffectsOfItems>().Ends)
        if (player.Clock() < end && server.world.Of<LastingItems>().All.contains(item))
            TellEffect(player, server.world, item, end - player.Clock());
}

const Greeting greetingOfLastingItems(TellEffects);
const EachSecond ending(EndEffects);
const Answers<LetThemFollow> talismans(Stage::Playing);
} // namespace

void BeginEffects(GameServer& server, Session& session, const ItemKind& kind) {
    const World& world = server.world;
    Player& player = *session.Playing;
    EndOthersOfGroup(player, world, kind);
    if (world.Of<LastingItems>().All.contains(kind.Index)) BeginEffect(player, world, kind.Index);
    CountEffects(player, world);
    if (kind.Buff() != 0) server.FieldOf(session).PutBuff(player, kind.Buff(), player.Id);
}

bool EatForGood(Player& player, const World& world, int item) {
    int& eaten = player.Self->Of<EffectsOfItems>().ForGood[item];
    if (eaten >= Limits::PillsForGood) return false;
    ++eaten;
    CountEffects(player, world);
    return true;
}

} // namespace Server

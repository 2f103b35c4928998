// The armories of clans. A clan's master opens them one after the other. Members give equipment, which raises an
// armory's level and makes all members stronger.
#include "protocol/ClanPayments.h"
#include "protocol/Clans.h"
#include "protocol/Enums.h"
#include "protocol/Items.h"
#include "protocol/KnownNumbers.h"
#include "protocol/Limits.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Interface.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"

namespace Server {

namespace {
constexpr int HighestLevel = Limits::ArmoryLevels;
using namespace ClanRefusal;

// Looks up one row of the armory table. A missing row throws instead of giving null, so callers
// use the reference unchecked but must ask only for levels that the table has.
const Table::Row& RowOf(const World& world, int armory, int level) { // level 0: what opening it costs
    const Table::Row* row = world.ClientTable("GuildArmory").Find({{"armory", armory}, {"level", level}});
    if (!row) throw std::runtime_error(fmt::format("GuildArmory has no row for level {} of armory {}", level, armory));
    return *row;
}
// Null both for a hero without a clan and for an index past the last armory. The index comes
// straight from a request, so both callers test the result before they use it.
Clan::Armory* Find(const std::shared_ptr<Clan>& clan, uint32_t armory) {
    return clan && armory < clan->Armories.size() ? &clan->Armories[armory] : nullptr;
}

// The clan pays in money; a price in items is paid from the master's bag.
bool PayFor(const GameServer& server, const Table::Row& armory, Player& master) {
    const int currency = armory.Int("currency");
    const auto price = [&](const char* column) { return ClanPrice(armory.Int(column)); };
    // The currency decides which column holds the price: "items" for tokens from the master's bag,
    // "money" for what the clan pays.
    if (currency == ToInt(enum_CoinType::Item))
        return Spend(master, KnownItem::ArmoryToken, static_cast<int>(price("items")));
    return PayByClan(server, *master.Self, Funds::InTable(currency, price("money")));
}
// Opens the armory at this index. Payment is the last step that can fail, so a refusal before it
// costs nothing, and the armory changes only once the price is paid.
uint32_t Open(GameServer& server, Player& player, uint32_t index) {
    const Hero& hero = *player.Self;
    Clan::Armory* armory = Find(hero.OwnClan, index);
    if (!armory || armory->IsOpen || !hero.MayInClan(ClanRight::OpenArmories)) return ENUM_ALL_ERROR_FAILED;
    // The first armory has none before it; testing index 0 first also keeps index - 1 from
    // wrapping around.
    const bool isNext = index == 0 || hero.OwnClan->Armories[index - 1].IsOpen;
    if (!isNext) return ENUM_ALL_ERROR_FAILED;
    if (!PayFor(server, RowOf(server.world, static_cast<int>(index), 0), player)) return NotEnoughGoods;
    armory->IsOpen = true;
    // Level 0 is the table's row for the opening price, so an open armory starts at 1, the first
    // level with a row of its own to give stats.
    armory->Level = 1;
    return SUCCESS;
}
// Serves both a plain look at the armories and a request to open one. Opening comes before the
// list is filled, so the answer already shows the new state; after a refusal the list is sent all
// the same.
void TellArmories(GameServer& server, Session& session, const CP_GUILD_ARMORY& request) {
    const Hero& hero = *session.Playing->Self;
    SP_GUILD_ARMORY answer;
    answer._ui32Type = request._ui32Type;
    answer._ui32ArmoryIndex = request._ui32ArmoryIndex;
    if (request._ui32Type == request.Open)
        answer._ui32Result = Open(server, *session.Playing, request._ui32ArmoryIndex);
    for (int i = 0; hero.OwnClan && i < answer._stAmoryList.Count(); ++i) {
        const Clan::Armory& armory = hero.OwnClan->Armories[static_cast<size_t>(i)];
        answer._stAmoryList[i]._i32State = armory.IsOpen ? stGuildArmory::Opened : 0;
        answer._stAmoryList[i]._i32Level = armory.Level;
        answer._stAmoryList[i]._ui32Point = static_cast<uint32_t>(armory.Points);
    }
    session.Send(answer);
}

// --- Gifts

void Rise(const World& world, int index, Clan::Armory& armory) {
    // Points are a running total that isn't used up, so one gift can raise several levels. If
    // level 2 needed 100 points and level 3 needed 250, a total going from 90 to 260 would lead
    // from level 1 to 3. The level is compared first because RowOf would throw for a row past the
    // highest.
    while (armory.Level < HighestLevel && armory.Points >= RowOf(world, index, armory.Level + 1).Int("needed points"))
        ++armory.Level;
}
struct Gifts {
    std::set<uint64_t> Things; // the numbers of the items
    int64_t Price = 0;         // coins that the giver pays
    int Points = 0;            // points that the armory gets
};
// The items of a request, with what they are worth. Empty when one of them can't be given.
Gifts GiftsIn(const GameServer& server, Hero& hero, const CP_GUILD_ARMORY_REGIST& request) {
    constexpr int HighestStep = 15; // the table has no points for higher steps
    Gifts gifts;
    for (const uint64_t unique : request._ui64RegistList) {
        // Zero marks an unused place in the request's list.
        if (unique == 0) continue;
        const OwnedItem* item = hero.Find(unique);
        if (!item || !hero.IsSpare(*item)) return {};
        const ItemKind& kind = server.world.Items.at(item->Index);
        const Table::Row* worth = server.world.ClientTable("GuildArmoryPoint").Find({{"rank", kind.Rank}});
        // The set refuses a number that it already holds. Without this test, an item listed twice
        // would count twice in price and points but be handed in once.
        const bool isNamedTwice = !gifts.Things.insert(unique).second;
        if (isNamedTwice || !kind.IsWorn || !worth) return {};
        gifts.Price += worth->Int("price");
        // The points columns follow each other by step, starting at "points +0". An item at step 7
        // reads the seventh column after it; one at step 18 is held to 15.
        gifts.Points += worth->Int(worth->Place("points +0") + std::min(item->Step, HighestStep));
    }
    return gifts;
}
// returns why they can't be given, or SUCCESS
uint32_t ReasonAgainstGifts(const Hero& hero, const Clan::Armory* armory, const Gifts& gifts) {
    if (!armory || !armory->IsOpen) return ENUM_ALL_ERROR_FAILED;
    if (armory->Level >= HighestLevel) return ArmoryIsComplete;
    // No items means that the request named none or that GiftsIn turned the whole list down.
    if (gifts.Things.empty()) return CantBeGiven;
    return CanPay(hero, Currency::Coins, gifts.Price) ? uint32_t{SUCCESS} : uint32_t{TooExpensive};
}
// Nothing is taken until ReasonAgainstGifts has agreed. That check covers the armory pointer, the
// items and the coins, which is why the steps after it use them without testing again.
void TakeGifts(GameServer& server, Session& session, const CP_GUILD_ARMORY_REGIST& request) {
    Hero& hero = *session.Playing->Self;
    Clan::Armory* armory = Find(hero.OwnClan, request._ui32ArmoryIndex);
    const Gifts gifts = GiftsIn(server, hero, request);
    SP_GUILD_ARMORY_REGIST answer;
    answer._ui32ArmoryIndex = request._ui32ArmoryIndex;
    answer._ui32Result = ReasonAgainstGifts(hero, armory, gifts);
    if (answer._ui32Result != SUCCESS) return session.Send(answer);
    Pay(*session.Playing, Currency::Coins, gifts.Price);
    for (const uint64_t unique : gifts.Things) HandIn(*session.Playing, unique, hero.Find(unique)->Count);
    armory->Points += gifts.Points;
    // Keeps each giver's own total next to the armory's; TellGivers reads it.
    armory->Given[hero.Unique] += gifts.Points;
    // Must follow the addition of points, since Rise compares the new total with the table.
    Rise(server.world, static_cast<int>(request._ui32ArmoryIndex), *armory);
    answer._ui32AddPoint = static_cast<uint32_t>(gifts.Points);
    session.Send(answer);
}
void TellGivers(GameServer&, Session& session, const CP_GUILD_ARMORY_SCORE&) {
    SP_GUILD_ARMORY_SCORE answer;
    const auto& clan = session.Playing->Self->OwnClan;
    for (int i = 0; clan && i < answer._ScoreList.Count(); ++i) {
        auto& slots = answer._ScoreList[i]._memberScore;
        int place = 0;
        for (const auto& [member, points] : clan->Armories[static_cast<size_t>(i)].Given) {
            // There can be more givers than places in the message; those beyond the last place are
            // left out.
            if (place == slots.Count()) break;
            slots[place]._dwCharunique = member;
            slots[place++]._i32Score = points;
        }
    }
    session.Send(answer);
}

// Adds up the stats of the clan's open armories, each from the row of its present level. The hero
// must have a clan, as OwnClan is dereferenced unchecked.
Hero::Gain GainOfArmories(const GameServer& server, const Hero& hero) {
    Hero::Gain gain;
    for (int index = 0; const Clan::Armory& armory : hero.OwnClan->Armories) {
        // A closed armory has to be skipped, but index still counts it, since index is its number
        // in the table.
        if (armory.IsOpen) gain.Add(RowOf(server.world, index, armory.Level), "stat1", 3);
        ++index;
    }
    return gain;
}
// Members' stats are worked out here from the state of the armories, so Open and TakeGifts only
// change that state and don't touch any stats.
const EachSecond countingOfClanArmory([](GameServer& server, Session& session) {
    SetGainByClan(server, session, GainOf::ClanArmories, GainOfArmories);
});

// These handlers use session.Playing without a null check, so they are tied to the stage in which
// a hero is being played.
const Answers<TellArmories, TakeGifts, TellGivers> armories(Stage::Playing);
} // namespace

} // namespace Server

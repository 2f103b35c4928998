// Drawing new options for equipment with stones, once or several times in a row. The player then chooses one of the
// results or keeps the old options.
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/ItemKinds.h"
#include "server/Feature.h"
#include "server/items/Bag.h"
#include "server/items/OptionKind.h"

namespace Server {

namespace {
struct OptionChances {
    struct Option {
        int Number = 0, Chance = 0; // Chance: in millionths
    };
    explicit OptionChances(const World& world) {
        for (const Table::Row& row : world.ClientTable("ItemCreationInfo").Rows())
            All[{row.Int("kind"), row.Int("rank")}].Add({row.Int("place"), row.Int("probability")});
    }
    std::map<std::array<int, 2>, List<Option>> All; // by the item's kind and rank
};

// The results of the last exchange, until the player has chosen one. Until then the item has its old options.
struct OptionDraws {
    uint64_t Item = 0;
    List<uint32_t> Drawn;
};
// The lines that the player wants to keep. Not every stone allows that.
std::set<int> LockedLines(const ItemKind& stones, const CP_StatChange_Result& request) {
    std::set<int> locked;
    if (!OptionStone::Keeps(stones.OptionStones())) return locked;
    for (int line : request.i32LockArray)
        if (line >= 0 && line < OwnedItem::OptionLines) locked.insert(line);
    return locked;
}
uint32_t DrawLines(GameServer& server, OwnedItem item, const List<OptionChances::Option>& options,
                   const std::set<int>& locked) {
    for (int line = 0; line < OwnedItem::OptionLines; line++) {
        const int option = server.chance.Draw(options, &OptionChances::Option::Chance).Number;
        if (!locked.contains(line)) item.SetOption(line, option);
    }
    return item.Options;
}

// An exchange that the client asks for, or why it isn't possible.
struct Exchange {
    const OwnedItem *Item = nullptr, *Stone = nullptr;
    const List<OptionChances::Option>* Options = nullptr; // the options that can be drawn
    std::set<int> Locked;                                 // the lines that are kept
    int Draws = 1, Price = 0;                             // each draw takes one stone
    int WhyNot = SUCCESS;
};
Exchange ExchangeFor(const World& world, Hero& hero, const CP_StatChange_Result& request) {
    constexpr int Trade = static_cast<int>(Item_Option::ITO_OptionTrade);
    const auto refuse = [](int why) { return Exchange{.WhyNot = why}; };
    Exchange wanted{.Item = hero.Find(request.ui32_ItemUnique), .Stone = FreeStack(hero, request.ui32_MaterialUnique)};
    // For several draws, the type is OptionDraw::Several plus their number.
    wanted.Draws = std::clamp(request.i32_Type - OptionDraw::Several, 1, Limits::OptionDraws);
    if (!wanted.Item || !wanted.Stone || wanted.Stone->Count < wanted.Draws) return refuse(ENUM_ALL_ERROR_FAILED);
    const ItemKind &kind = world.Items.at(wanted.Item->Index), &stones = world.Items.at(wanted.Stone->Index);
    const auto& kinds = world.Of<OptionChances>().All;
    const auto options = kinds.find({OptionKind(kind), kind.Rank});
    if (options == kinds.end() || !stones.Stats.contains(Trade)) return refuse(ENUM_ALL_ERROR_FAILED);
    if (!OptionStone::Serves(stones.OptionStones(), kind.Rank))
        return refuse(ENUM_ALL_ERROR_STATCHANGE_RESULT_ITEM_RANK);
    wanted.Options = &options->second;
    wanted.Locked = LockedLines(stones, request);
    wanted.Price = request.PriceOf(stones.Stat(Trade, static_cast<int>(wanted.Locked.size())), wanted.Draws);
    if (!CanPay(hero, Currency::Coins, wanted.Price)) return refuse(ENUM_ALL_ERROR_PLAYER_MONEY_LACK);
    // The player must choose from the last results before he can draw again, whatever window asks for it.
    const OptionDraws& last = hero.Of<OptionDraws>();
    const bool isChoosing = !last.Drawn.Empty() && hero.Find(last.Item);
    return isChoosing ? refuse(ENUM_ALL_ERROR_STATCHANGE_RESULT_CHECK) : wanted;
}
void ExchangeOptions(GameServer& server, Session& session, const CP_StatChange_Result& request) {
    Player& player = *session.Playing;
    SP_StatChange_Result answer;
    answer.ui32_ItemUnique = request.ui32_ItemUnique;
    answer.ui32_MaterialUnique = request.ui32_MaterialUnique;
    const Exchange wanted = ExchangeFor(server.world, *player.Self, request);
    if (wanted.WhyNot != SUCCESS) return session.Send(answer, wanted.WhyNot);
    OptionDraws& last = player.Self->Of<OptionDraws>();
    last = {wanted.Item->Unique, {}};
    for (int draw = 0; draw < wanted.Draws; draw++) {
        last.Drawn.Add(DrawLines(server, *wanted.Item, *wanted.Options, wanted.Locked));
        answer.iStatIndex[draw] = last.Drawn.Last();
    }
    Pay(player, Currency::Coins, wanted.Price);
    HandIn(player, wanted.Stone->Unique, wanted.Draws);
    session.Send(answer, SUCCESS);
}

void ChooseOptions(GameServer& server, Session& session, const CP_StatChange_Choice& request) {
    using namespace OptionChoice;
    Hero& hero = *session.Playing->Self;
    OptionDraws& last = hero.Of<OptionDraws>();
    OwnedItem* item = request.ui32_ItemUnique == last.Item ? hero.Find(last.Item) : nullptr;
    SP_StatChange_Choice answer;
    answer.ui32_ItemUnique = request.ui32_ItemUnique;
    const int draw = request.iType - TakeNew;
    if (!item || (request.iType != KeepOld && !last.Drawn.Has(draw)))
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    if (request.iType != KeepOld) item->Options = last.Drawn[draw];
    last = {};
    session.Send(answer);
    TellNewStats(*session.Playing, server.world);
}
// Sends the last results to a player who left without choosing.
void TellOpenChoice(GameServer&, Session& session, const CP_StatChange_Init&) {
    Hero& hero = *session.Playing->Self;
    const OptionDraws& last = hero.Of<OptionDraws>();
    SP_StatChange_Result answer;
    if (!last.Drawn.Empty() && hero.Find(last.Item)) {
        answer.i32_Result = ENUM_ALL_ERROR_STATCHANGE_RESULT_CHECK;
        answer.ui32_ItemUnique = last.Item;
        for (int draw = 0; draw < last.Drawn.Count(); draw++) answer.iStatIndex[draw] = last.Drawn[draw];
    }
    session.Send(answer);
}
const Answers<ExchangeOptions, ChooseOptions, TellOpenChoice> requestsOfOptions(Stage::Playing);
} // namespace

} // namespace Server

// The kinds of money: their names and icons, and how much of each the player has.
#include "ui/framework/looks/Prices.h"

#include "engine/Assets.h"
#include "engine/TextTools.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_Gem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

namespace {
using Cost = enum_CostType;

// Null if the table has no such item; the callers check for that and fall back.
const auto* ItemRow(int index) {
    return TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Get(index);
}
// The items that serve as event coins, by place: the first entry belongs to EventCoin_1.
const List<int>& EventCoins() {
    return TextDataHolder::GetTextData_Define().List_EventCost_Value;
}

// A kind of money; for one more, docs/changing.md has the other places. Money without a counter (Held) is an item in
// the bag, and takes the name and icon of that item unless the row names others.
struct Money {
    // Stays 0 for money with a counter, which the lookups below take as "no item".
    CoinItemIndex Item{};
    // Reads the counter at the time of asking. Null sends GetValueOfPriceType to the bag instead.
    int64_t (*Held)(GameMain& game) = nullptr;
    const char *Name = nullptr, *Icon = nullptr;
    bool PaysEntry = false; // whether dungeons and bosses take it as their entrance fee
};
// The event coins have no row here, because their items come from a table; GetPriceTypeItemindex
// deals with them before it looks here.
const std::map<Cost, Money>& AllMoney() {
    using State = GameMain&;
    using Sum = int64_t;
    // Built at the first call and kept, so the references that MoneyOf returns stay valid.
    static const std::map<Cost, Money> all{
        {Cost::Coin,
         {.Held = [](State game) -> Sum { return game.money; },
          .Name = "SYSTEM.Money_Coin",
          .Icon = "Goods_00",
          .PaysEntry = true}},
        {Cost::Silver,
         {.Held = [](State game) -> Sum { return game.freeDia; },
          .Name = "SYSTEM.Money_Silver",
          .Icon = "Goods_03",
          .PaysEntry = true}},
        {Cost::Gold,
         {.Held = [](State game) -> Sum { return game.rubies; },
          .Name = "SYSTEM.Money_Gold",
          .Icon = "Goods_02",
          .PaysEntry = true}},
        {Cost::TotalDia,
         {.Held = [](State game) -> Sum { return game.TotalDia(); },
          .Name = "SYSTEM.COIN_TYPE.Total_Dia",
          .Icon = "Goods_04"}},
        {Cost::Mileage,
         {.Held = [](State game) -> Sum { return game.mileage; },
          .Name = "UI.ALL_GOODS_TYPE.Mileage",
          .Icon = "Mileage",
          .PaysEntry = true}},
        {Cost::PetEXP,
         {.Held = [](State game) -> Sum { return game.petexp; },
          .Name = "UIManager.GetName_Goods.5874.52",
          .Icon = "ITEM07204"}},
        {Cost::RelicEnergy,
         {.Held = [](State game) -> Sum { return game.relicEnergy; },
          .Name = "UI.ALL_GOODS_TYPE.Reilc",
          .Icon = "Icon_Relic"}},
        {Cost::SkillExp,
         {.Held = [](State game) -> Sum { return game.skillExp; },
          .Name = "UI.ALL_GOODS_TYPE.SkillExp",
          .Icon = "Exp_Icon_Skill"}},
        {Cost::Merits, {.Item = CoinItemIndex::Merits, .PaysEntry = true}},
        {Cost::Heughyeolgong, {.Item = CoinItemIndex::Heughyeolgong, .Icon = "ITEM05003", .PaysEntry = true}},
        {Cost::Hwanghyeolgong, {.Item = CoinItemIndex::Hwanghyeolgong}},
        {Cost::AwakeCost, {.Item = CoinItemIndex::AwakeCost, .PaysEntry = true}},
        {Cost::BangpaCoin, {.Item = CoinItemIndex::BangpaCoin, .Icon = "ITEM05004"}},
        {Cost::Junbul_Merits, {.Item = CoinItemIndex::Junbul_Merits}},
    };
    return all;
}
const Money& MoneyOf(Cost type) {
    // Stands in for kinds without a row. Its empty fields lead the callers to their fallbacks: no
    // counter, no name, no icon, no entrance fee. It is static because a reference to it is
    // returned.
    static const Money none;
    const auto found = AllMoney().find(type);
    return found == AllMoney().end() ? none : found->second;
}

// What only some stores and windows take, so that enum_CostType lacks it. To add one, add a row; its name is the text
// "SYSTEM.COIN_TYPE." with the name of its number.
struct Token {
    enum_CoinType Kind{};
    const char* Icon = nullptr;
    // Gets the kind as well, so that one function can serve several rows, as TokensOfHunt does.
    int64_t (*Held)(GameMain& game, enum_CoinType kind) = nullptr;
};
// Both kinds of hunt goods lie in one dictionary, under the number of their kind.
int64_t TokensOfHunt(GameMain& game, enum_CoinType kind) {
    return game.Dic_WorldHuntGoods.Get(ToInt(kind));
}
constexpr Token tokens[]{
    {enum_CoinType::MapaePart, "MapaePart_Test",
     [](GameMain& game, enum_CoinType) -> int64_t { return game.mapaePiece; }},
    {enum_CoinType::ZodiacStone, "Zodiac_Piece",
     [](GameMain& game, enum_CoinType) -> int64_t { return game.zodiac_StoneCost; }},
    {enum_CoinType::WorldHuntGoods, "Icon_WorldHunting_01", TokensOfHunt},
    {enum_CoinType::IntegrationWorldHuntGoods, "Icon_WorldHunting_02", TokensOfHunt},
};
// Null for kinds that aren't tokens; the callers then try them as money.
const Token* FindToken(enum_CoinType type) {
    const auto* found = std::ranges::find(tokens, type, &Token::Kind);
    return found == std::end(tokens) ? nullptr : found;
}
} // namespace

int Prices::GetPriceTypeItemindex(enum_CostType coinType) {
    if (coinType < Cost::EventCoin_1 || coinType > Cost::EventCoin_3) return ToInt(MoneyOf(coinType).Item);
    // Turns the kind into a place in the list. If the list held only item 5001, EventCoin_1 would
    // have place 0 and give 5001, and place 1 would give 0.
    const int place = ToInt(coinType) - ToInt(Cost::EventCoin_1);
    return EventCoins().Has(place) ? EventCoins()[place] : 0;
}

int64_t Prices::GetValueOfPriceType(enum_CostType coinType) {
    // A counter decides alone; the bag is searched only for money without one.
    if (const auto held = MoneyOf(coinType).Held) return held(Game());
    // Adds up the stacks of the item that may be spent: stacks of 30 and 12 give 42, and one that
    // MayBeSpent refuses adds nothing. Without an item the sum stays 0.
    int64_t sum = 0;
    if (int item = GetPriceTypeItemindex(coinType))
        for (const auto& [unique, owned] : Game().inventoryItems_New)
            if (owned && owned->index == item && owned->MayBeSpent()) sum += owned->qtx;
    return sum;
}

bool Prices::CheckCost(enum_CostType type, int cost) {
    // PaysEntry is needed even for a cost of 0: PetEXP gives false whatever the player has.
    return MoneyOf(type).PaysEntry && GetValueOfPriceType(type) >= cost;
}

bool Prices::IsCoinType(int index) {
    // Money with a counter has item 0 in its row, so without the test for 0 an empty index would
    // match it.
    const bool isMoney = std::ranges::any_of(
        AllMoney(), [index](const auto& one) { return index != 0 && ToInt(one.second.Item) == index; });
    // Two sorts of money items have no row in AllMoney and are checked separately: this confirmed
    // kind and the event coins.
    return isMoney || index == ToInt(CoinItemIndex::Confirmed_Heughyeolgong) || EventCoins().Contains(index);
}

std::string Prices::GetName_Goods(enum_CostType type) {
    // The row's own name comes first, then that of the item, and last the name of the enum member,
    // so that unknown money still shows something.
    if (const char* name = MoneyOf(type).Name) return Words(name);
    const auto* row = ItemRow(GetPriceTypeItemindex(type));
    return row ? row->GetName(false) : EnumName(type);
}

std::string Prices::GetName_Held(enum_CostType type) {
    return Words("SYSTEM.BASIC.GET") + " " + GetName_Goods(type);
}

std::string Prices::GetCostIconStr(enum_CostType type) {
    // An icon in the row wins over the item's: Heughyeolgong takes its name from the item but its
    // icon from the row. With neither, the icon of Coin is used.
    if (const char* icon = MoneyOf(type).Icon) return icon;
    const auto* row = ItemRow(GetPriceTypeItemindex(type));
    return row ? row->strItem_Sprite : "Goods_00";
}
std::shared_ptr<Sprite> Prices::GetSprite_Goods(enum_CostType type) {
    return UIManager::instance->GetSprite(GetCostIconStr(type), AtlasType::BundleUIAtlas);
}

// --- What events and shops give and take

std::optional<int64_t> Prices::GetValue_Goods(enum_CoinType type, int iIndex) {
    if (type == enum_CoinType::Item) return Game().CountToSpend(iIndex);
    // Tokens come before money because enum_CostType has no member for them.
    if (const Token* token = FindToken(type)) return token->Held(Game(), type);
    const Cost money = TextData_NPCShopInfo::GetCostType(ToInt(type));
    // No value differs from 0 here: 0 means that the player has none of it, no value that it can't
    // be counted at all.
    return money == Cost::Null ? std::nullopt : std::optional(GetValueOfPriceType(money));
}
std::string Prices::GetName_Goods(enum_CoinType type, int iIndex) {
    // iIndex matters only for items; an item that isn't in the table gets an empty name.
    if (type != enum_CoinType::Item) return GameNames::CoinName(type);
    const auto* thing = ItemRow(iIndex);
    return thing ? thing->GetName(false) : "";
}
std::string Prices::GetCostIconStr(enum_CoinType type, int iIndex) {
    if (type == enum_CoinType::Item) {
        const auto* thing = TextDataHolder::GetTextData_ItemInfo().Find(iIndex);
        // An unknown item gets an icon name made from its number, padded to five digits: 7204
        // gives "ITEM07204".
        return thing ? thing->strItem_Sprite : "ITEM" + FormatNumber(iIndex, "D5");
    }
    if (const Token* token = FindToken(type)) return token->Icon;
    const Cost money = TextData_NPCShopInfo::GetCostType(ToInt(type));
    return money == Cost::Null ? "" : GetCostIconStr(money);
}
std::shared_ptr<Sprite> Prices::GetSprite_Goods(enum_CoinType type, int iIndex) {
    bool isItem = type == enum_CoinType::Item;
    // The atlas has to match the source of the name: sprites of items are looked up among the
    // icons, those of tokens and money in the UI atlas.
    return UIManager::instance->GetSprite(GetCostIconStr(type, iIndex),
                                          isItem ? AtlasType::BundleIconAtlas : AtlasType::BundleUIAtlas);
}

// Items show their binding and count through SetItemIcon. Gems and money are set directly as bare
// sprites, so bBoundType has no effect on them, and a gem shows no amount either.
void Prices::SetCoinItemIcon(const Ref<ItemIcon_New>& icon, enum_CoinType e_CoinType, int iIndex, bool bBoundType,
                             int64_t i64Value) {
    // ZodiacStone and Total_Dia never lie among things, nor do numbers without a kind: the icon stays as it was.
    if (e_CoinType >= enum_CoinType::ZodiacStone) return;
    if (e_CoinType == enum_CoinType::Item) {
        // An item that the table lacks hides the whole icon, so that the picture of an earlier
        // thing doesn't remain.
        if (ItemRow(iIndex))
            icon->SetItemIcon(iIndex, bBoundType, static_cast<int>(i64Value));
        else
            icon->Object().SetActive(false);
    } else if (e_CoinType == enum_CoinType::Gem) {
        const _TextData_Gem* gem = TextDataHolder::GetTextData_GemInfo().m_dict_Gem.Get(iIndex);
        // A gem without a row leaves the icon untouched, unlike an unknown item, which hides it.
        if (!gem) return;
        icon->SetDirectly(gem->strIcon, 1, AtlasType::BundleIconAtlas);
        icon->SetGradeBg(1);
    } else {
        // The index is 0 because GetCostIconStr reads it only for items, which were handled above.
        icon->SetDirectly(GetCostIconStr(e_CoinType, 0), 0, AtlasType::BundleUIAtlas);
        // An amount of 0 or less writes no number.
        if (i64Value > 0) icon->SetDirectly_Text(MoneyInCorner(i64Value));
        icon->SetGradeBg(1);
    }
}

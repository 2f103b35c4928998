// Currencies: what stands for them, how much of each the player has, and their names and icons.
#include "ui/framework/looks/Prices.h"

#include "engine/Assets.h"
#include "engine/TextTools.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_Gem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

namespace {
using Cost = enum_CostType;

const auto* ItemRow(int index) {
    return TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Get(index);
}
const List<int>& EventCoins() {
    return TextDataHolder::GetTextData_Define().List_EventCost_Value;
}
} // namespace

// The item that a currency is held as; 0 for those that have a counter of their own.
int Prices::GetPriceTypeItemindex(enum_CostType coinType) {
    switch (coinType) {
    case Cost::Merits: return static_cast<int>(CoinItemIndex::Merits);
    case Cost::Heughyeolgong: return static_cast<int>(CoinItemIndex::Heughyeolgong);
    case Cost::Hwanghyeolgong: return static_cast<int>(CoinItemIndex::Hwanghyeolgong);
    case Cost::AwakeCost: return static_cast<int>(CoinItemIndex::AwakeCost);
    case Cost::BangpaCoin: return static_cast<int>(CoinItemIndex::BangpaCoin);
    case Cost::Junbul_Merits: return static_cast<int>(CoinItemIndex::Junbul_Merits);
    case Cost::EventCoin_1:
    case Cost::EventCoin_2:
    case Cost::EventCoin_3: {
        int place = static_cast<int>(coinType) - static_cast<int>(Cost::EventCoin_1);
        return EventCoins().Has(place) ? EventCoins()[place] : 0;
    }
    default: return 0;
    }
}

int64_t Prices::GetValueOfPriceType(enum_CostType coinType) {
    GameMain& game = Game();
    switch (coinType) {
    case Cost::Coin: return game.money;
    case Cost::Silver: return game.freeDia;
    case Cost::Gold: return game.rubies;
    case Cost::TotalDia: return game.TotalDia();
    case Cost::Mileage: return game.mileage;
    case Cost::PetEXP: return game.petexp;
    case Cost::RelicEnergy: return game.relicEnergy;
    case Cost::SkillExp: return game.skillExp;
    default: break;
    }
    int64_t sum = 0;
    if (int item = GetPriceTypeItemindex(coinType))
        for (const auto& [unique, owned] : game.inventoryItems_New)
            if (owned && owned->index == item) sum += owned->qtx;
    return sum;
}

bool Prices::CheckCost(enum_CostType type, int cost) {
    switch (type) {
    case Cost::Coin:
    case Cost::Silver:
    case Cost::Gold:
    case Cost::Mileage: return GetValueOfPriceType(type) >= cost;
    case Cost::Merits:
    case Cost::Heughyeolgong:
    case Cost::AwakeCost: return Game().GetMainItemInvenCnt_AmountItem(GetPriceTypeItemindex(type)) >= cost;
    default: return false;
    }
}

bool Prices::IsCoinType(int index) {
    using enum CoinItemIndex;
    switch (CoinItemIndex{index}) {
    case Merits:
    case Heughyeolgong:
    case BangpaCoin:
    case Junbul_Merits:
    case Hwanghyeolgong:
    case Confirmed_Heughyeolgong:
    case AwakeCost: return true;
    default: return EventCoins().Contains(index);
    }
}

std::string Prices::GetName_Goods(enum_CostType type) {
    switch (type) {
    case Cost::Coin: return GameMain::GetTranslationFile("SYSTEM.Money_Coin");
    case Cost::Silver: return GameMain::GetTranslationFile("SYSTEM.Money_Silver");
    case Cost::Gold: return GameMain::GetTranslationFile("SYSTEM.Money_Gold");
    case Cost::TotalDia: return GameMain::GetTranslationFile("SYSTEM.COIN_TYPE.Total_Dia");
    case Cost::Mileage: return GameMain::GetTranslationFile("UI.ALL_GOODS_TYPE.Mileage");
    case Cost::RelicEnergy: return GameMain::GetTranslationFile("UI.ALL_GOODS_TYPE.Reilc");
    case Cost::SkillExp: return GameMain::GetTranslationFile("UI.ALL_GOODS_TYPE.SkillExp");
    case Cost::PetEXP: return GameMain::GetAutoTranslate("UIManager.GetName_Goods.5874.52");
    default: break;
    }
    const auto* row = ItemRow(GetPriceTypeItemindex(type));
    return row ? row->GetName(false) : EnumName(type);
}

std::string Prices::GetName_Held(enum_CostType type) {
    return GameMain::GetTranslationFile("SYSTEM.BASIC.GET") + " " + GetName_Goods(type);
}

std::string Prices::GetCostIconStr(enum_CostType type) {
    switch (type) {
    case Cost::Silver: return "Goods_03";
    case Cost::Gold: return "Goods_02";
    case Cost::TotalDia: return "Goods_04";
    case Cost::Mileage: return "Mileage";
    case Cost::Heughyeolgong: return "ITEM05003";
    case Cost::BangpaCoin: return "ITEM05004";
    case Cost::PetEXP: return "ITEM07204";
    case Cost::RelicEnergy: return "Icon_Relic";
    case Cost::SkillExp: return "Exp_Icon_Skill";
    default: break;
    }
    const auto* row = ItemRow(GetPriceTypeItemindex(type));
    return row ? row->strItem_Sprite : "Goods_00";
}
std::shared_ptr<Sprite> Prices::GetSprite_Goods(enum_CostType type) {
    return UIManager::instance->GetSprite(GetCostIconStr(type), AtlasType::BundleUIAtlas);
}
std::shared_ptr<Sprite> Prices::GetSprite_Goods(int type) {
    return GetSprite_Goods(static_cast<enum_CostType>(type));
}

// --- The kinds of rewards and prices of events and shops
std::string Prices::GetCostIconStr(enum_CoinType type, int iIndex) {
    switch (type) {
    case enum_CoinType::Coin: return "Goods_00";
    case enum_CoinType::Pay_Dia: return "Goods_02";
    case enum_CoinType::Free_Dia: return "Goods_03";
    case enum_CoinType::Item: {
        const auto* thing = TextDataHolder::GetTextData_ItemInfo().Find(iIndex);
        return thing ? thing->strItem_Sprite : "ITEM" + FormatNumber(iIndex, "D5");
    }
    case enum_CoinType::MapaePart: return "MapaePart_Test";
    case enum_CoinType::Mileage: return "Mileage";
    case enum_CoinType::WorldHuntGoods: return "Icon_WorldHunting_01";
    case enum_CoinType::IntegrationWorldHuntGoods: return "Icon_WorldHunting_02";
    case enum_CoinType::ZodiacStone: return "Zodiac_Piece";
    case enum_CoinType::Total_Dia: return "Goods_04";
    default: return "";
    }
}
std::shared_ptr<Sprite> Prices::GetSprite_Goods(enum_CoinType type, int iIndex) {
    bool isItem = type == enum_CoinType::Item;
    return UIManager::instance->GetSprite(GetCostIconStr(type, iIndex),
                                          isItem ? AtlasType::BundleIconAtlas : AtlasType::BundleUIAtlas);
}

void Prices::SetCoinItemIcon(const Ref<ItemIcon_New>& icon, enum_CoinType e_CoinType, int iIndex, bool bBoundType,
                             int64_t i64Value) {
    if (e_CoinType > enum_CoinType::Gem) return;
    if (e_CoinType == enum_CoinType::Item) {
        if (ItemRow(iIndex))
            icon->SetItemIcon(iIndex, bBoundType, static_cast<int>(i64Value));
        else
            icon->Object().SetActive(false);
    } else if (e_CoinType == enum_CoinType::Gem) {
        const _TextData_Gem* gem = TextDataHolder::GetTextData_GemInfo().m_dict_Gem.Get(iIndex);
        if (!gem) return;
        icon->SetDirectly(gem->strIcon, 1, AtlasType::BundleIconAtlas, 0);
        icon->SetGradeBg(1);
    } else {
        icon->SetDirectly(GetCostIconStr(e_CoinType, 0), i64Value, AtlasType::BundleUIAtlas, 0);
        icon->SetGradeBg(1);
    }
}

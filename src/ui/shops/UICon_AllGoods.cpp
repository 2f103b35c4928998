/*
 * Shows the player's balances, one row for each value of enum_AllGoodsType. Opening the window
 * fills all rows, and a registration for Refresh::Coins fills them again when amounts change. Each
 * row picks its picture and amount by its enum value, mostly through one of two helpers, since the
 * currencies are spread over two enums.
 */
#include "ui/shops/UICon_AllGoods.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/PackageTables.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/looks/PriceLook.h"

COMPONENT(ListItem_AllGoods, Component, FIELDS(_Image_Goods, _Text_GoodsT, _Text_Goods), ACTIONS())
COMPONENT(UICon_AllGoods, UICon, FIELDS(_ListItem_AllGoods), ACTIONS(Open))

using Currency = enum_AllGoodsType;

// The constant exists for its initializer, which registers the list when the program starts.
static const bool listsCoins = WindowKinds::RefreshesWith<UICon_AllGoods>(
    Refresh::Coins, enum_UICon::UICon_AllGoods, [](UICon_AllGoods& list) { list.UpdateAll(); });

void UICon_AllGoods::Open() {
    // The same call serves both presses of the button, so an open list closes here and nothing is
    // filled.
    if (Object().ActiveSelf()) return Close();
    UICon::Open();
    UpdateAll();
    // The arrow isn't among the fields that the layout fills, so it is searched for by name and
    // then kept. It may not be found, hence the checks here and in Close.
    if (!_Button_AllGoodsTr) _Button_AllGoodsTr = SceneObject::FindAny("_Button_AllGoodsTr");
    // A height of -1 mirrors the arrow upside down; Close sets it back to One.
    if (_Button_AllGoodsTr) _Button_AllGoodsTr->SetLocalScale({1, -1, 1});
}
void UICon_AllGoods::Close() {
    if (_Button_AllGoodsTr) _Button_AllGoodsTr->SetLocalScale(Vector3::One);
    UICon::Close();
}

void UICon_AllGoods::UpdateAll() {
    // The layout may have fewer or more rows than there are currencies. With 10 rows and 12
    // currencies, only the first 10 are shown.
    for (int i = 0; i < std::min(static_cast<int>(Currency::Last), _ListItem_AllGoods.Count()); ++i)
        _ListItem_AllGoods[i]->SetListItem(static_cast<Currency>(i));
}

// --- A row

void ListItem_AllGoods::Show(const std::shared_ptr<Sprite>& picture, const std::string& amount) {
    _Image_Goods->SetSprite(picture);
    _Text_Goods->SetText(amount);
}

void ListItem_AllGoods::SetListItem(enum_AllGoodsType enumType) {
    _Text_GoodsT->SetText(Words("UI.ALL_GOODS_TYPE." + std::string(EnumName(enumType))));
    const GameMain& game = Game();
    UIManager& windows = *UIManager::instance;
    // With a limit the text gives the held amount out of that limit, otherwise the held amount
    // alone.
    auto money = [&](enum_CostType type, std::optional<int64_t> most = {}) {
        const std::string held = PriceLook::HeldText(windows.GetValueOfPriceType(type), type);
        Show(windows.GetSprite_Goods(type), most ? OutOfText(held, MoneyText(*most, type)) : held);
    };
    // An amount that GetValue_Goods doesn't know is shown as 0.
    auto tokens = [&](enum_CoinType type) { // enum_CostType lacks these
        Show(windows.GetSprite_Goods(type, 0),
             PriceLook::HeldText(windows.GetValue_Goods(type, 0).value_or(0), enum_CostType::Null));
    };
    // Row 1 holds both limits for free diamonds, the total and the weekly one. Without that row,
    // both are written as 0.
    const _TextData_FreeDiamondInfo* caps =
        TextDataHolder::GetTextData_FreeDiamondInfo().m_dicTextData_FreeDiaInfo.Get(1);
    switch (enumType) {
    case Currency::Coin: return money(enum_CostType::Coin);
    case Currency::Dia: return money(enum_CostType::Gold);
    case Currency::FreeDia: return money(enum_CostType::Silver, caps ? caps->iMax : 0);
    case Currency::Mileage: return money(enum_CostType::Mileage);
    case Currency::SkillExp: return money(enum_CostType::SkillExp);
    case Currency::Reilc: return money(enum_CostType::RelicEnergy);
    case Currency::Mapae: return tokens(enum_CoinType::MapaePart);
    case Currency::ZodiacStoneCost: return tokens(enum_CoinType::ZodiacStone);
    case Currency::Soulfire:
        return Show(windows.GetSprite("Image_SoulFire", AtlasType::BundleBaseScreenAtlas),
                    PriceLook::HeldText(game._PlayData->_SoulFireCount, enum_CostType::Null));
    case Currency::WorldHunt: return tokens(enum_CoinType::WorldHuntGoods);
    case Currency::IntegrationWorldHuntGoods: return tokens(enum_CoinType::IntegrationWorldHuntGoods);
    case Currency::FreeDiaLimit:
        // This row counts what was received in the week against the weekly limit. It is no
        // balance, so its picture is hidden.
        ShowPart(_Image_Goods, false);
        return _Text_Goods->SetText(PlacesText(game.weeklyfreeDia, caps ? caps->iWeekly : 0, OutOf::WideGrouped));
    default: return; // only the name is shown
    }
}

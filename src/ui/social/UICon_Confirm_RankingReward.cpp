/*
 * Shows which places of a ranking earn which rewards. Open takes the type of ranking, which
 * decides the title, the line about payment and the rows of the reward table. Each row then writes
 * its range of places and joins the texts that TextOf makes of its rewards.
 */
#include "ui/social/UICon_Confirm_RankingReward.h"

#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_RankRewardInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/RowPool.h"

COMPONENT(ListItem_RankReward, Component, FIELDS(_RankText, _RewardText), ACTIONS())
COMPONENT(UICon_Confirm_RankingReward, DialogWindow, FIELDS(_TitleText, Text_Paid, _ListItem_RankReward), ACTIONS())

static std::string TextOf(const stRankReward& reward) {
    const int amount = reward._iAmount;
    const auto& items = TextDataHolder::GetTextData_ItemInfo();
    switch (reward._iType) {
    case TableReward::Gold:
        return MoneyText(Words("UI.Cashstore.Tap.Name.Gold"), MoneyText(amount, enum_CostType::Gold));
    case TableReward::Coins:
        return MoneyText(Words("UI.Cashstore.Tap.Name.Money"), MoneyText(amount, enum_CostType::Coin));
    case TableReward::Item:
        // An item that the table doesn't have gives an empty text, which SetRankReward leaves out,
        // as it does with an unknown type.
        if (!items.Find(reward._iReward)) return "";
        return PiecesText(items.GetItemName(reward._iReward, reward._bBoundType), amount);
    case TableReward::Stat:
        // The option's text holds a "#" where the value belongs.
        return ReplaceAll(GameNames::GetItem_Option_Translate(reward._iReward), "#", StatInColumn(amount));
    default: return "";
    }
}

void ListItem_RankReward::SetRankReward(const _TextData_RankRewardInfo& row) {
    _RankText->SetText(PlacesOfReward(row._iRankStart, row._iRankEnd));
    constexpr int InLine = 3;
    std::string text;
    int written = 0;
    for (const stRankReward& reward : row._Rewards) {
        const std::string one = TextOf(reward);
        if (one.empty()) continue;
        // The separator goes before a reward, so none is left at the end. It breaks the line when
        // the number already written is a multiple of three: five rewards give three on the first
        // line and two on the second. Only written ones count, so a skipped reward leaves no gap.
        if (written > 0) text += written % InLine == 0 ? ",\n" : ", ";
        text += one;
        ++written;
    }
    _RewardText->SetText(text);
}

void UICon_Confirm_RankingReward::Open(enum_RankingType type) {
    UICon::Open();
    _TitleText->SetText(Words(type == enum_RankingType::Power ? "UI.RANKING.BATTLE_POINT_RANKING_BENEFIT"
                                                              : "UI.RANKING.RANKING_BENEFIT"));
    // The number of the type is part of the key: a type with the value 2 reads UI.RANKING.PAID.2.
    // A new type therefore needs a text of its own under such a key.
    Text_Paid->SetText(Words(fmt::format("UI.RANKING.PAID.{}", ToInt(type))));
    const auto* rows = TextDataHolder::GetTextData_RankRewardInfo().m_dicMapping_RankRewardInfo.Find(ToInt(type));
    // A type without rewards in the table asks for 0 rows. That count also protects the function
    // below, which uses rows without a test.
    ShowRows(_ListItem_RankReward, rows ? rows->Count() : 0,
             [&](int i, ListItem_RankReward& row) { row.SetRankReward(*(*rows)[i]); });
}

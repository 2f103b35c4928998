/*
 * Lists the rewards of the ranking, with one row for each entry of the reward table: the places, a
 * text and the item icons. The table is read at each opening, and closing only hides the panel.
 */
#include "ui/dungeons/Control_WaveDungeonRankingReward.h"

#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/WaveTables.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/RewardIcons.h"

COMPONENT(ListItem_WaveDungeonReward, Component, FIELDS(_RankText, _RewardText, itemIcon_News), ACTIONS())
COMPONENT(Control_WaveDungeonRankingReward, UICon, FIELDS(_TitleText, _ListItem_RankReward), ACTIONS())

void Control_WaveDungeonRankingReward::Open() {
    // Open and Close switch the object themselves and don't call the versions of UICon, so nothing
    // that those do happens for this panel.
    Object().SetActive(true);
    _TitleText->SetText(Words("UI.RANKING.RANKING_BENEFIT"));
    const auto& ranks = TextDataHolder::GetTextData_WaveRankRewardInfo().m_dicTextData_WaveDungeonReward;
    // Rows count from 0 but the table has its own keys, so row i shows the entry with key ids[i].
    const List<int> ids = ranks.Keys();
    ShowRows(_ListItem_RankReward, ids.Count(),
             [&](int i, ListItem_WaveDungeonReward& row) { row.SetRankReward(*ranks[ids[i]]); });
}
void Control_WaveDungeonRankingReward::Close() {
    Object().SetActive(false);
}

void ListItem_WaveDungeonReward::SetRankReward(const _TextData_WaveRankRewardInfo& row) {
    _RankText->SetText(PlacesOfReward(row.iRankStart, row.iRankEnd));
    // An entry with iIndex 3 takes the text "UI.DUNGEON.WAVE.RANKING.REWARD.3". In these texts "|"
    // stands for a line break.
    const std::string key = "UI.DUNGEON.WAVE.RANKING.REWARD." + std::to_string(row.iIndex);
    _RewardText->SetText(ReplaceAll(Words(key), "|", "\n"));
    ShowRewardItems(itemIcon_News, RewardThings::OfPairs(row.rewardDicList));
}

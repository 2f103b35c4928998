/*
 * Fills the panel for one group of monsters from table rows that are looked up by season, group
 * and grade. SetMonsterInfo takes the group's state, finds the row of its grade and the row of the
 * grade after it, writes the picture and the text, and then calls ShowReached and ShowNext. Both
 * of these gather what grades give in a Rewards and show it through ShowItems and ShowStats. The
 * row in use stays in _curInfo, so that a later ClickWarp knows which group is meant.
 */
#include "ui/books/SeasonMonsterInfoCon.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/CountTexts.h"
#include "protocol/Collections.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_SeasonMonsterDogam.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/books/Control_BookWarp.h"
#include "ui/books/Control_SeasonMonsterDogam.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/framework/looks/TablePictures.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/RewardIcons.h"

COMPONENT(SeasonMonsterInfoCon, Component,
          FIELDS(Image_Monster, _MonsterInfoText, _CurRewardText, _NextRewardText, _CurRewardCon, _CurRewardItemCon,
                 _NextRewardCon, _NextRewardItemCon, _CurRewardItems, _NextRewardItems, _Control_Warp),
          ACTIONS(ClickWarp))

namespace {
using Row = _TextData_SeasonMonsterDogam;

// What grades give. Items add up; of the stats only the highest grade counts, which includes the others.
struct Rewards {
    Dictionary<int, int> Items, Stats;

    // Called once for each grade that counts. If two grades give 5 and 10 of the same thing, an
    // item ends at 15 but a stat at 10.
    void Add(const Row& grade) {
        for (int i = 0; i < grade.list_iRewardData.Count(); ++i) {
            const int what = grade.list_iRewardData[i], value = grade.list_iRewardValue[i];
            // A slot with 0 is empty. Without this check it would become an entry of its own and
            // take up an icon or a line.
            if (what == 0) continue;
            if (grade.iRewardType == TableReward::Item) Items.Ensure(what) += value;
            if (grade.iRewardType == TableReward::Stat) Stats.Ensure(what) = std::max(Stats.Get(what), value);
        }
    }
};

// Shows the items with their counts. Without any items their part of the panel is hidden.
void ShowItems(const Dictionary<int, int>& items, const Ref<SceneObject>& holder,
               const List<Ref<ItemIcon_New>>& icons) {
    // Returns before anything is changed, so the holder and the icons keep what they showed
    // before.
    if (items.Count() > icons.Count()) return Log::Error("아이템 인덱스가 너무 많습니다");
    ShowPart(holder, items.Count() > 0);
    ShowRewardItems(icons, RewardThings::OfPairs(items, true));
}
// The lines are joined without a break after the last one. Without stats the label is hidden and
// its text emptied.
void ShowStats(const Dictionary<int, int>& stats, const Ref<Text>& label) {
    List<std::string> lines;
    for (const auto& [stat, value] : stats) lines.Add(TextData_ItemInfo::GetStatData(stat, value));
    ShowPart(label, !lines.Empty());
    label->SetText(Join(lines, "\n"));
}
} // namespace

void SeasonMonsterInfoCon::SetMonsterInfo(int season, int groupIdx) {
    // Only the running season can be shown. For another one, or between seasons, the panel and
    // _curInfo stay as they were.
    if (!Game()._curSeason || Game()._curSeason->seasonNum != season)
        return Log::Error("시즌이 맞지 않는데, 몬스터 인포 설정함");
    const TextData_SeasonMonsterDogam& table = TextDataHolder::GetTextData_SeasonMonsterDogam();
    const stSeasonMonsterCollection state = Control_SeasonMonsterDogam::StateOf(groupIdx);
    const int grade = state._ui16Step;
    // Null if the table has no further grade; then the goal line is left out and ShowNext hides
    // its part.
    const Row* next = table.GetSeasonMonsterDogam(season, groupIdx, grade + 1);
    const Row* reached = table.GetSeasonMonsterDogam(season, groupIdx, grade);
    // A group without a row for its present grade, such as one still at grade 0, is described by
    // its next row. With neither row, _curInfo is null, the old text stays and ClickWarp does
    // nothing.
    _curInfo = reached ? reached : next;
    if (!_curInfo) return;

    const auto line = [](const char* key, const std::string& value) {
        return GameMain::GetAutoTranslate(key) + value + "\n";
    };
    const auto* npc = TextDataHolder::GetTextData_NPCInfo().Find(_curInfo->iNpcIndex);
    ShowPart(Image_Monster, npc != nullptr);
    ShowNpcPicture(Image_Monster, _curInfo->iNpcIndex, AtlasType::BundleDogam);
    // A name may have line breaks in the table. They become spaces here, so that each fact keeps
    // to one line.
    std::string text =
        line("SeasonMonsterInfoCon.SetMonsterInfo.83.19", ReplaceAll(_curInfo->strMonsterName, "\n", " ")) +
        line("SeasonMonsterInfoCon.SetMonsterInfo.84.19",
             LevelOfMonsterText(npc ? npc->iNPC_Level : 0, MonsterLevel::InBook)) +
        line("SeasonMonsterInfoCon.SetMonsterInfo.85.19", StageText(grade));
    if (next)
        text += line("SeasonMonsterInfoCon.SetMonsterInfo.88.20",
                     GoalCountText(state._ui32Count, next->iMonsterCount, OutOf::Wide));
    _MonsterInfoText->SetText(text);
    // Passes 0 if the present grade has no row, which hides the part for the present rewards.
    ShowReached(season, groupIdx, reached ? grade : 0);
    ShowNext(next);
}

// Goes through all grades from 1, since items add up: at grade 3 the rows 1, 2 and 3 count. At
// grade 0 the loop doesn't run, and the empty rewards hide the items and the stats too.
void SeasonMonsterInfoCon::ShowReached(int season, int group, int grade) {
    ShowPart(_CurRewardCon, grade > 0);
    Rewards rewards;
    for (int each = 1; each <= grade; ++each)
        if (const Row* row =
                TextDataHolder::GetTextData_SeasonMonsterDogam().GetSeasonMonsterDogam(season, group, each))
            rewards.Add(*row);
    ShowItems(rewards.Items, _CurRewardItemCon, _CurRewardItems);
    ShowStats(rewards.Stats, _CurRewardText);
}
// Takes the one row alone, so a stat appears with the full value of that grade and not with the
// gain over the present one.
void SeasonMonsterInfoCon::ShowNext(const Row* next) {
    ShowPart(_NextRewardCon, next != nullptr);
    Rewards rewards;
    if (next) rewards.Add(*next);
    ShowItems(rewards.Items, _NextRewardItemCon, _NextRewardItems);
    ShowStats(rewards.Stats, _NextRewardText);
}

void SeasonMonsterInfoCon::ClickWarp() {
    if (_curInfo) _Control_Warp->WarpSetting(*_curInfo);
}

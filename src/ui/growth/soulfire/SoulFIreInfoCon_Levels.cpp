// What the levels of a slot of a soul fire give, and what the next one costs.
#include "ui/growth/soulfire/SoulFIreInfoCon.h"

#include "engine/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/StatGainText.h"
#include "game/texts/Words.h"
#include "tables/growth/TextData_SoulFire.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/soulfire/UICon_SoulFire.h"

// Ends each stat with a line break, the last one too, so whatever is appended begins on a new
// line. A level without stats gives an empty text.
std::string SoulFIreInfoCon::StatsOf(const _TextData_SoulFireEnchantInfo& level) {
    std::string lines;
    for (const auto& [stat, value] : level.Stats()) lines += StatGainText(stat, value) + "\n";
    return lines;
}

// Shows the level only if the tables have both levels and steps for this fire. The cost is renewed
// in either case, because that call checks for missing levels itself.
void SoulFIreInfoCon::SetSoulFire_EnchantInfo() {
    if (GroupLevels() && GroupSteps())
        ShowLevel(Words("SoulFIreInfoCon.SetEnchantInfo.73.37"), Words("SoulFIreInfoCon.SetEnchantInfo.108.37"),
                  Words("SoulFIreInfoCon.SetEnchantInfo.101.44"));
    CheckSoulFire_EnchantNeedItem();
}

void SoulFIreInfoCon::SetSelectSoulFire_EnchantInfo(int selectStep) {
    // Has to come first: the level, the cost and the list below are all looked up through this
    // index. It is stored even when the fire has no levels.
    _iCurrentSoulFireEnchantIndex = {.Fire = _CurrentGroupIndex, .Step = selectStep};
    if (!GroupLevels()) return;
    ShowLevel(Words("SoulFIreInfoCon.SetSelectEnchantInfo.166.37"), Words("SoulFIreInfoCon.SetSelectStepInfo.NextInfo"),
              Words("SoulFIreInfoCon.SetEnchantInfo.101.44"));
    CheckSoulFire_EnchantNeedItem();
    SetSoulFire_EnchantStat();
    _UICon_SoulFire->SetCurrentSoulFireDetail_OpenGroup_CurStap(); // moves the mark to this slot
}

// Needs a fire with at least one level, since the list is used here without a check; both callers
// make sure that it exists. Rows count from 0 and levels from 1, so level 3 is described by row 2
// and the one after it by row 3.
void SoulFIreInfoCon::ShowLevel(const std::string& now, const std::string& next, const std::string& full) {
    const Levels& levels = *GroupLevels();
    const int level = UICon_SoulFire::LevelOf(_iCurrentSoulFireEnchantIndex);
    constexpr const char* Unit = "SoulFIreInfoCon.SetInfo.110.37";
    ShowNow(now + SoulFireStageText(level, Unit), level > 0 ? StatsOf(*levels[level - 1]) : Words("UI.EFFECT.NONE"));
    if (level > 0) {
        _StapNameText->SetText(levels[level - 1]->strSoulFireEnchantName);
    } else { // there is no row for level 0: takes the name of level 1 and replaces the number at its end
        std::string name = levels[0]->strSoulFireEnchantName;
        // A name that ends in another character is shown unchanged.
        if (name.ends_with('1')) name.back() = '0';
        _StapNameText->SetText(name);
    }
    // Without a next level the place of the chance says that the slot is full, and the block for
    // the next level is hidden.
    const auto* following = UICon_SoulFire::NextLevel(_iCurrentSoulFireEnchantIndex);
    if (!following) {
        _EnchantPercentText->SetText(full);
        return HideNext();
    }
    _EnchantPercentText->SetText(Words("SoulFIreInfoCon.SetEnchantInfo.139.44") +
                                 ChanceText(following->iEnchantPercent, {.All = true}));
    ShowNext(next + SoulFireStageText(level + 1, Unit), StatsOf(*following));
}

void SoulFIreInfoCon::CheckSoulFire_EnchantNeedItem() {
    _EnchantTitleText->SetText(Words("UICon_SoulFire.EnchantTitle.Text_Enchant2"));
    const Levels* levels = GroupLevels();
    if (!levels) return;
    const auto* following = UICon_SoulFire::NextLevel(_iCurrentSoulFireEnchantIndex);
    const bool hasNext = following != nullptr;
    // At the highest level the last row stands in, so that the icons and names of the materials
    // still have something to show. The counts below are then set to 0 instead of the amounts in
    // that row.
    const _TextData_SoulFireEnchantInfo& next = hasNext ? *following : *levels->Last();
    const auto [first, second] = next.ItemsNeeded();
    ShowMaterial(_ItemEnchantIcon1, _ItemEnchantNameText1, first.Item);
    ShowMaterial(_ItemEnchantIcon2, _ItemEnchantNameText2, second.Item);
    ShowTries(hasNext);
    if (hasNext) {
        PriceLook::ShowItemsNeeded(_ItemEnchantCountText1, first.Count, first.Item);
        PriceLook::ShowItemsNeeded(_ItemEnchantCountText2, second.Count, second.Item);
        PriceLook::ShowPointsNeeded(_EnchantUselSoulFire_CountText, next.iEnchantUseSoulFire,
                                    Game()._PlayData->_SoulFireCount);
    } else
        for (const Ref<Text>& label : {_ItemEnchantCountText1, _ItemEnchantCountText2, _EnchantUselSoulFire_CountText})
            PriceLook::ShowPointsNeeded(label, 0, 0);
    // The order matters: at the highest level `next` is the last row, which is reached already, so
    // WhyNotTry must not be asked about it.
    EnableTries(hasNext && !UICon_SoulFire::WhyNotTry(next));
}

void SoulFIreInfoCon::SetSoulFire_EnchantStat() {
    _StatTitleText->SetText(Words("UI.SoulFire.StatTitle_" + std::to_string(_CurrentGroupIndex)));
    const Levels* levels = GroupLevels();
    if (!levels) return;
    List<Line> lines;
    // The count is taken before the line is added, so it equals the index of the row. At level 2
    // the rows 0 and 1 count as reached, and row 2 is the first that doesn't.
    for (const _TextData_SoulFireEnchantInfo* level : *levels)
        lines.Add({level->strSoulFireEnchantName, StatsOf(*level),
                   lines.Count() < UICon_SoulFire::LevelOf(_iCurrentSoulFireEnchantIndex)});
    ShowList(lines);
    // The lines are renewed even while the list is hidden, but the scrolling is started only when
    // it can be seen.
    if (_StatObject->ActiveInHierarchy()) Start(ScrollPositionCoroutine());
}

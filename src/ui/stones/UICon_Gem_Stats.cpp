// What gems give, together and by page.
#include "ui/stones/UICon_Gem.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Gem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/books/StatSums.h"
#include "ui/books/UICon_Confirm_StatFilter.h"
#include "ui/stones/GemTexts.h"

void UICon_Gem::RefreshFilterStatDatas() {
    // The set drops duplicates and sorts, so each stat is listed once, in the order of the
    // numbers.
    std::set<int> stats;
    for (const auto& [unique, gem] : Game().dic_gemData)
        for (const stGemOption& option : GemTexts::OptionsOf(*gem)) stats.insert(option._ui16Stat);
    // The list is built anew with everything ticked, so whatever the player had unticked before is
    // lost.
    statDatas.Clear();
    for (int stat : stats)
        statDatas.Add(
            std::make_shared<StatData>(StatData{stat, TextData_ItemInfo::GetStatData(stat), FilterType::Check}));
}
// One ticked stat among its options is enough for a gem to pass. A stat that isn't in statDatas
// counts as not ticked, so a gem with only such stats stays out until RefreshFilterStatDatas has
// run again.
bool UICon_Gem::IsValidStatData(const GemData& gemData) const {
    for (const stGemOption& option : GemTexts::OptionsOf(gemData))
        for (const auto& stat : statDatas)
            if (stat->statIdx == option._ui16Stat && stat->filterType == FilterType::Check) return true;
    return false;
}

int UICon_Gem::GetMaxCount(int gemPerCount) {
    // The division rounds down, as a box must fit as a whole: with 25 places free and 10 gems in a
    // box, the result is 2. The check for 0 avoids a division by zero.
    return gemPerCount == 0 ? 0 : (MaxGems - Game().dic_gemData.Count()) / gemPerCount;
}
int UICon_Gem::GetEquipPageSet(int pageIdx) {
    if (!Game().GemPageUniques.Has(pageIdx)) return 0;
    // 0 stands for no gem seen yet, so the first gem sets the grade and later ones can only lower
    // it. Grades 5, 3 and 4 give 5, then 3, and it stays 3. A page without places also ends at 0.
    int lowest = 0;
    for (int64_t unique : Game().GemPageUniques[pageIdx]) {
        const std::shared_ptr<GemData> gem = Game().dic_gemData.Get(unique);
        // A single empty place or unknown gem means that the page isn't full, and a set counts
        // only on a full page.
        if (!gem || !gem->textData) return 0;
        lowest = lowest == 0 ? gem->textData->iRank : std::min(lowest, gem->textData->iRank);
    }
    return lowest;
}
// Each option that raises this skill adds 1, as the comparison itself is the number added. The
// value of such an option names the skill and says nothing of how many levels it gives.
int UICon_Gem::GetSkillLvUp(int skillIdx) {
    int levels = 0;
    for (const List<int64_t>& page : Game().GemPageUniques)
        for (int64_t unique : page)
            if (const std::shared_ptr<GemData> gem = Game().dic_gemData.Get(unique))
                for (const stGemOption& option : GemTexts::OptionsOf(*gem))
                    levels += option._ui16Stat == GemTexts::SkillLevel && option._ui16Value == skillIdx;
    return levels;
}

namespace {
// Sums up options from gems and from sets alike. An option for a skill has the skill as its value,
// so it is counted and not added up: two such options with the value 7 make Skills[7] equal 2,
// while 10 and 15 of another stat make 25. Stat 0 is no option and is left out.
struct GemSums {
    Dictionary<int, int> Stats, Skills; // Stats: the sum of each; Skills: the levels added to each
    void Add(int stat, int value) {
        if (stat == GemTexts::SkillLevel)
            ++Skills.Ensure(value);
        else if (stat != 0)
            Stats.Ensure(stat) += value;
    }
    // Takes the page by index without a check, so the caller must stay within the count of pages.
    // Empty places are skipped.
    void AddGems(int page) {
        for (int slot = 0; slot < Game().GemPageUniques[page].Count(); ++slot)
            if (const auto gem = Game().GetEquipGemData(page, slot))
                for (const stGemOption& option : GemTexts::OptionsOf(*gem)) Add(option._ui16Stat, option._ui16Value);
    }
    // The weakest gem of the page decides which set counts. A grade of 0 means no set, which is
    // normal, but a grade that the table lacks is logged, and the page then adds no set.
    void AddSet(int page) {
        const int grade = UICon_Gem::GetEquipPageSet(page);
        if (grade == 0) return;
        const _TextData_GemSet* set = TextDataHolder::GetTextData_GemSetInfo().TryGetSetInfo(page, grade);
        if (!set) return Log::Error("pageIdx: {}, minGrade: {}에 해당하는 GemSetInfo가 없습니다", page, grade);
        for (const auto& option : set->SetOptions) Add(option.iStat, option.iValue);
    }
};
} // namespace

// Sums over all pages first and writes the text afterwards, so a stat found on several pages gets
// a single line. Skills follow the other stats, one line each. The two flags work separately, so
// the sums can cover the gems, the sets or both.
std::string UICon_Gem::GetEquipStatStr(bool containEquipStat, bool containSetStat) {
    GemSums sums;
    for (int page = 0; page < Game().GemPageUniques.Count(); ++page) {
        if (containEquipStat) sums.AddGems(page);
        if (containSetStat) sums.AddSet(page);
    }
    std::string text = StatSumLines(sums.Stats);
    for (const auto& [skill, levels] : sums.Skills)
        text += StatLine(GemTexts::StatOf(GemTexts::SkillLevel, skill), StatAmount(levels)) + "\n";
    return text;
}

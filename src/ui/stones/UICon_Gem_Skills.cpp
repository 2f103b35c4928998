/*
 * Counts the levels that the options of mounted gems add to a skill, by going through the gems on
 * all pages.
 */
#include "ui/stones/UICon_Gem.h"

#include "game/GameMain.h"
#include "game/records/Growth.h"

int UICon_Gem::GetSkillLvUp(int skillIdx) {
    const auto raises = [&](const stGemOption& option) {
        // For this stat the value is the number of the skill, not an amount, so each matching
        // option is worth exactly one level.
        return option._ui16Stat == ToInt(Item_Option::ITO_INDEX_SKILL_UP) && option._ui16Value == skillIdx;
    };
    int levels = 0;
    for (const List<int64_t>& page : Game().GemPageUniques)
        for (int64_t unique : page) {
            const std::shared_ptr<GemData> gem = Game().dic_gemData.Get(unique);
            // A place whose id belongs to no known gem adds nothing.
            if (!gem) continue;
            levels += raises(gem->mainOption);
            for (const stGemOption& option : gem->subOption) levels += raises(option);
        }
    return levels;
}

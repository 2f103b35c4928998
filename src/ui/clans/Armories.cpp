/*
 * Joins the armory states held by the game with the table rows for their levels. StateOf falls
 * back to a default state, so callers needn't check whether the list has come. RowOf picks the row
 * for the present level, and Progress and SumUp build on it.
 */
#include "ui/clans/Armories.h"

#include "engine/Clock.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_GuildArmory.h"

const List<stGuildArmory>& Armories::Known() {
    static const List<stGuildArmory> none;
    const auto& known = Game()._GuildArmoryList;
    return known ? *known : none;
}
stGuildArmory Armories::StateOf(int armory) {
    return Known().Has(armory) ? Known()[armory] : stGuildArmory();
}
bool Armories::IsOpened(int armory) {
    return StateOf(armory)._i32State == stGuildArmory::Opened;
}
std::string Armories::NameOf(int armory) {
    return Words("TextData.GuildArmory.ArmoryName." + ToText(armory + 1));
}

const List<_TextData_GuildArmory*>* Armories::LevelsOf(int armory) {
    return TextDataHolder::GetTextData_GuildArmory().m_dicGuildArmoryMapping.Find(armory);
}
const _TextData_GuildArmory* Armories::RowOf(int armory) {
    const auto* levels = LevelsOf(armory);
    const int level = StateOf(armory)._i32Level;
    // Levels count from 0 and stop at the last row: with 10 rows, level 12 gives row 9.
    return levels && !levels->Empty() && level >= 0 ? (*levels)[std::min(level, levels->Count() - 1)] : nullptr;
}
float Armories::Progress(int armory, float chosen) {
    const _TextData_GuildArmory* row = RowOf(armory);
    if (!row || row->iGuildArmoryAPGap <= 0) return 0;
    const uint32_t points = StateOf(armory)._ui32Point;
    // With 30 points, 20 chosen and a gap of 200 this gives 25. It isn't capped, so it can exceed
    // 100.
    return (static_cast<float>(points) + chosen) / static_cast<float>(row->iGuildArmoryAPGap) * 100;
}

int64_t Armories::ToSeconds(int64_t stamp) {
    // 1'700'000'000 is below this and stays as seconds; 1'700'000'000'000 is divided down to the
    // same moment.
    constexpr int64_t LeastMilliseconds = 10'000'000'000;
    return stamp >= LeastMilliseconds ? stamp / 1000 : stamp;
}
bool Armories::HasPassed(int64_t stamp) {
    return static_cast<int64_t>(Clock::UtcSeconds()) >= ToSeconds(stamp);
}

Dictionary<int, int> Armories::SumUp() {
    Dictionary<int, int> dic_GuildArmoryAbilitys;
    for (int i = 0; i < Known().Count(); ++i) {
        const _TextData_GuildArmory* row = IsOpened(i) ? RowOf(i) : nullptr;
        // An end time of 0 or less means that the armory doesn't expire.
        if (!row || (row->iGuildArmoryEndTimeStamp > 0 && HasPassed(row->iGuildArmoryEndTimeStamp))) continue;
        for (const auto& [stat, value] : row->Stats())
            if (stat >= 1 && value != 0) dic_GuildArmoryAbilitys.Ensure(stat) += value;
    }
    return dic_GuildArmoryAbilitys;
}

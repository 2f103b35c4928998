/*
 * Reads and replaces the stat lines and the stone kept with a held guardian or transform. NatureOf
 * picks the record by kind and index and hands out pointers into it, so the other functions treat
 * both kinds alike and write straight into the player's data. Outside, a line is one packed
 * number; inside, the lines are a dictionary from stat to value.
 */
#include "ui/growth/guardians/DivineNature.h"

#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/GrowthRecords.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/Shops.h"
#include "ui/framework/OpenWindows.h"
#include "ui/growth/guardians/SpiritInfo.h"
#include "ui/growth/guardians/SpiritWindow.h"

namespace {
// The same parts of a guardian and of a transform; null if the player doesn't have it.
struct HeldNature {
    Dictionary<int, int>* Stats = nullptr;
    int* Stone = nullptr;
};
// The pointers lead into the held record itself, so use them at once and don't keep them beyond
// its life.
HeldNature NatureOf(enum_SinsungType type, int index) {
    if (type == enum_SinsungType::Sinsu)
        if (const auto held = Game().dicSinSu_HoldData.Get(index))
            return {&held->dic_SinSungStat, &held->_iSinsungItemIdx};
    if (type == enum_SinsungType::Transform)
        if (const auto held = Game().dicTransform_HoldData.Get(index))
            return {&held->dic_SinSungStat, &held->iItemIndex};
    return {};
}
} // namespace

Array<uint32_t, 4> DivineNature::LinesOf(enum_SinsungType type, int index) {
    Array<uint32_t, 4> lines;
    const auto* stats = NatureOf(type, index).Stats;
    if (!stats) return lines;
    int place = 0;
    // Stats fill the places from the front without gaps; one beyond the fourth place is left out.
    for (const auto& [stat, value] : *stats)
        if (lines.Has(place)) lines[place++] = NatureDetail::Stat.Of(stat) | NatureDetail::Value.Of(value);
    return lines;
}
void DivineNature::TakeOver(enum_SinsungType type, int index, std::span<const uint32_t> lines) {
    auto* stats = NatureOf(type, index).Stats;
    if (!stats) return;
    stats->Clear();
    for (const uint32_t line : lines) {
        const int stat = NatureDetail::Stat.In(line);
        // A stat can stand only once in the dictionary. If two lines name the same stat, the first
        // one counts and the second is dropped, not added to it.
        if (line != 0 && !stats->Contains(stat)) stats->Add(stat, NatureDetail::Value.In(line));
    }
    const auto kind = type == enum_SinsungType::Sinsu ? enum_UICon::UICon_Suho : enum_UICon::UICon_Transform;
    // SetStatText reads no lines from here, only the index, so it has to come after the new stats
    // are stored.
    if (const auto window = Opened<SpiritWindow>(kind)) window->Info().SetStatText(index);
}

void DivineNature::KeepStone(enum_SinsungType type, int index, int item) {
    if (int* stone = NatureOf(type, index).Stone) *stone = item;
}

bool DivineNature::IsWaiting(enum_SinsungType type, int index) {
    const SinsungSaveData& waiting = *Game()._SinsungSaveData;
    return waiting.SinsungType == type && waiting.iIndex == index && waiting.Character == Game()._PlayData->CharUnique;
}

// The stats of tablets: of all slots together, or of the chosen one.
#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/Words.h"
#include "tables/ResultCodes.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/growth/tablets/MapaeInfoCon.h"
#include "ui/growth/tablets/UICon_Mapae.h"

// The tablet in the list, even if the player doesn't have it.
static MapaeRef Listed(int index) {
    // A held tablet comes first because its record has the player's own level and stat values. The
    // cache gets an entry for a missing one once the window's list has met it, so the result can
    // be null before that.
    if (const MapaeRef held = Tablets::Held(index)) return held;
    const Ref<UICon_Mapae> window = Tablets::Window();
    return window ? window->Dic_MapaeCaching.Get(index) : nullptr;
}

static void AddStats(Dictionary<int, int>& stats, int index, int place) {
    const MapaeRef tablet = Listed(index);
    if (!tablet) return;
    // The stats end at the first 0, so [3, 5, 0, 8] adds stats 3 and 5 and leaves out 8. Equal
    // stats of several tablets end up in one sum.
    for (int i = 0; i < tablet->iMapae_OptionStat.Count() && tablet->iMapae_OptionStat[i] != 0; ++i)
        stats.Ensure(tablet->iMapae_OptionStat[i]) += Tablets::CountedIn(place, tablet->iMapae_OptionStatValue[i]);
}

Dictionary<int, int> MapaeInfoCon::effStats() const {
    Dictionary<int, int> stats;
    const List<int>& places = Game().listMapae_RegistData;
    for (int i = 0; i < places.Count(); ++i) {
        if (places[i] == 0) continue;
        // Held is asked before AddStats, because Listed would otherwise fall back on the cache and
        // count a tablet that the player doesn't have.
        if (Tablets::Held(places[i]))
            AddStats(stats, places[i], i);
        else
            Log::Error("없는 마패 유니크를 장착 중입니다. 유니크 : {}", places[i]);
    }
    return stats;
}
void MapaeInfoCon::ShowAllStats() {
    ShowPart(Obj_ScrapAuto, true);
    ShowPart(Obj_EachButtons, false);
    WriteText(Text_StatTitle, GameMain::GetAutoTranslate("MapaeInfoCon.SetStatInfo.256.35"));
    SetText(effStats());
}

void MapaeInfoCon::SetStatInfo(int slotIdx) {
    const bool isInList = slotIdx == NoPlace; // the buttons for a single tablet work on the list, not on the slots
    ShowPart(Obj_ScrapAuto, !isInList);
    ShowPart(Obj_EachButtons, isInList);
    // The tablet is the one in index, which isn't a parameter and has to be set before the call.
    if (!Tablets::RowOf(index)) Log::Error("선택한 마패의 문서 데이터를 가져올 수 없음");
    const MapaeRef held = Tablets::Held(index);
    ShowPart(Obj_Lock, held && held->bIsLock);
    SetLit(Button_Lock, held != nullptr);
    SetLit(Button_Scrap, held && Tablets::SpareOf(*held) > 0);
    // Without a tablet the title keeps its earlier text, while the stats below turn out empty and
    // SetText shows its message.
    if (const MapaeRef tablet = Listed(index)) {
        const std::string name = Tablets::NameOf(index, tablet->iMapae_Level);
        if (name.empty()) Log::Error("마패 문서 정보 찾을 수 없음. 인덱스: {}", index);
        WriteText(Text_StatTitle, name);
    }
    Dictionary<int, int> stats;
    AddStats(stats, index, slotIdx);
    SetText(stats);
}

void MapaeInfoCon::SetText(const Dictionary<int, int>& stats) {
    std::string names, values;
    // Both texts get one line break for each stat, which keeps a value beside its name.
    for (const auto& [stat, value] : stats) {
        const auto [name, unit] = NameAndUnit(stat);
        names += name + "\n";
        values += StatAmount(value, unit) + "\n";
    }
    WriteText(Text_StatName, names.empty() ? Words(KeyOfRefusal(ENUM_ALL_ERROR_MAPAE_UNEQUIP_EMPTY_SLOT)) : names);
    WriteText(Text_StatValue, values);
}

/*
 * Shows what restored relic parts give: RelicCollectionCon lists the effects of the whole
 * collection or of one relic, and RelicOpenEffConfirm shows the stats of a single outcome of one
 * part. Both ways into the collection end in SetText, where a relic index of 0 stands for the
 * whole collection. RelicEffects works out the effects, so the code here only chooses and draws
 * them.
 */
#include "ui/growth/relics/RelicCollectionCon.h"

#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/Interface.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/Tabs.h"
#include "ui/growth/relics/RelicEffects.h"

COMPONENT(RelicCollectionCon, Component,
          FIELDS(Text_CollectionTitle, Text_TotalEff, Text_CompleteEff, Obj_Complete, Text_Tab, Obj_TabSelected),
          ACTIONS())
COMPONENT(RelicOpenEffConfirm, Component, FIELDS(Text_StatName, Text_StatCount, Obj_Stats), ACTIONS(ClickClose))

void RelicCollectionCon::Open() {
    Object().SetActive(true);
    Text_CollectionTitle->SetText(Words("UI.RELIC.ALL_RESTORE_EFFECT"));
    SetText(RelicEffects::OfAll(), 0);
}

void RelicCollectionCon::SetEachRelicEff(int relicIdx) {
    Text_CollectionTitle->SetText(RelicEffects::NameOf(relicIdx));
    Dictionary<int, int> effects;
    RelicEffects::Add(effects, RelicEffects::Of(relicIdx).Parts);
    SetText(effects, relicIdx);
}

void RelicCollectionCon::SetText(const Dictionary<int, int>& effects, int relicIdx) {
    PaintTabs(Text_Tab, Obj_TabSelected, relicIdx == 0 ? 0 : 1);
    Text_TotalEff->SetText(effects.Empty() ? Words("UI.RELIC.ALL_RESTORE_EFFECT.NONE") : RelicEffects::Lines(effects));
    ShowPart(Obj_Complete, relicIdx != 0);
    ShowPart(Text_CompleteEff, relicIdx != 0);
    // For the whole collection the completion text is hidden above and needs no words.
    if (relicIdx == 0) return;
    Text_CompleteEff->SetText(RelicEffects::CompletionLines(relicIdx));
    TextColours::PaintReached(Text_CompleteEff, RelicEffects::IsComplete(relicIdx), TextColours::EffectsOf::Relics);
}

// --- One part

void RelicOpenEffConfirm::OpenResult(int part, int outcome) {
    Object().SetActive(true);
    const auto* row = TextDataHolder::GetTextData_RelicPartsInfo().m_dicTextData_RelicPartsInfo.Get(part);
    // Outcomes count from 1, so 0 has no stats to show.
    if (!row || outcome < 1 || outcome > RelicEffects::OutcomesOf(*row)) return;
    const RelicGains stats = RelicEffects::StatsOf(*row, outcome);
    for (int i = 0; i < Obj_Stats.Count(); ++i) {
        Obj_Stats[i]->SetActive(stats.Has(i));
        // A line past the last stat is hidden and has to be skipped, as there is no stats[i] for
        // it.
        if (!stats.Has(i)) continue;
        TextData_ItemInfo::GetStatData(stats[i].first, stats[i].second, Text_StatName[i], Text_StatCount[i]);
    }
}
void RelicOpenEffConfirm::ClickClose() {
    Object().SetActive(false);
}

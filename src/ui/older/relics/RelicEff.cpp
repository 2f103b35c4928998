#include "ui/older/relics/RelicEff.h"

#include "engine/SceneObject.h"
#include "engine/world/Animator.h"
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/RelicTables.h"
#include "tables/growth/TextData_RelicPartsInfo.h"

COMPONENT(RelicEff, Component, FIELDS(ContentsObject, Stars, Lines), ACTIONS())

// The player has restored a part of the relic.
static bool HasBegun(const _TextData_RelicInfo* relic) {
    const auto* parts = TextDataHolder::GetTextData_RelicPartsInfo().m_dicRelicPartsMapping.Find(relic->iRelic_Index);
    return parts && std::any_of(parts->begin(), parts->end(), [](const auto* part) {
               return Game().dicRelicParts_HoldData.Contains(part->iRelicParts_Index);
           });
}
void RelicEff::ComputeStarList() {
    StarList.Clear();
    for (const auto& [map, relics] : TextDataHolder::GetTextData_RelicInfo().m_dicRelicMapping)
        StarList.Add(static_cast<int>(std::count_if(relics.begin(), relics.end(), HasBegun)));
}

void RelicEff::Light(int star) {
    static const std::string trigger = "Start";
    if (!HasRelics(star) || !Stars.Has(star)) return;
    Stars[star]->Object().SetActive(true);
    Stars[star]->SetTrigger(trigger + std::to_string(StarList[star]));
    if (!Lines.Has(star) || !HasRelics(star + 1)) return;
    Lines[star]->Object().SetActive(true);
    Lines[star]->SetTrigger(trigger + std::to_string(std::min(StarList[star], StarList[star + 1])));
}

void RelicEff::HideAll() {
    for (const List<Ref<Animator>>& parts : {Stars, Lines})
        for (const Ref<Animator>& part : parts) part->Object().SetActive(false);
}

Routine RelicEff::SetEffect() {
    constexpr float BetweenStars = 0.4f, BetweenReplays = 30;
    while (true) {
        ComputeStarList();
        HideAll();
        int StarIndex = 0;
        while (StarIndex < Stars.Count() && !HasRelics(StarIndex)) ++StarIndex;
        const bool bStart = StarIndex < Stars.Count();
        ContentsObject->SetActive(bStart);
        if (!bStart) co_return;
        Light(StarIndex);
        while (++StarIndex < Stars.Count()) {
            co_await Seconds(BetweenStars);
            Light(StarIndex);
        }
        co_await Seconds(BetweenReplays);
    }
}

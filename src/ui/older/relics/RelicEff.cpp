#include "ui/older/relics/RelicEff.h"

#include "engine/SceneObject.h"
#include "engine/world/Animator.h"
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/RelicTables.h"
#include "tables/growth/TextData_RelicPartsInfo.h"

COMPONENT(RelicEff, Component, FIELDS(ContentsObject, Stars, Lines), ACTIONS())

// The bit of a relic in StarFlag. Relics are numbered from 1; the 33rd shares the bit of the first, and so on.
static uint32_t BitOf(int relic) {
    constexpr int Bits = 32;
    return 1u << (relic - 1) % Bits;
}

void RelicEff::Enabled() {
    uint32_t begun = 0;
    for (const auto& [relic, parts] : TextDataHolder::GetTextData_RelicPartsInfo().m_dicRelicPartsMapping)
        if (std::any_of(parts.begin(), parts.end(), [](const auto* part) {
                return Game().dicRelicParts_HoldData.Contains(part->iRelicParts_Index);
            }))
            begun |= BitOf(relic);
    SetEffect(begun);
}

void RelicEff::ComputeStarList() {
    StarList.Clear();
    for (const auto& [map, relics] : TextDataHolder::GetTextData_RelicInfo().m_dicRelicMapping)
        StarList.Add(static_cast<int>(std::count_if(relics.begin(), relics.end(), [this](const auto* relic) {
            return (StarFlag & BitOf(relic->iRelic_Index)) != 0;
        })));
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

void RelicEff::SetEffect(uint32_t _RelicFlag) {
    bStart = _RelicFlag != 0;
    StarFlag = _RelicFlag;
    StarIndex = 0;
    time = 0;
    ContentsObject->SetActive(_RelicFlag != 0);
    if (_RelicFlag == 0) return;
    ComputeStarList();
    for (const List<Ref<Animator>>& parts : {Stars, Lines})
        for (const Ref<Animator>& part : parts) part->Object().SetActive(false);
    while (StarIndex < Stars.Count() && !HasRelics(StarIndex)) ++StarIndex;
    Light(StarIndex);
}

void RelicEff::Step() {
    constexpr float BetweenStars = 0.4f, BetweenReplays = 30;
    if (!ContentsObject->ActiveInHierarchy()) return;
    time += Clock::FrameTime();
    while (bStart && time >= BetweenStars) {
        time -= BetweenStars;
        Light(++StarIndex);
        bStart = StarIndex < Stars.Count() - 1;
    }
    if (!bStart && time >= BetweenReplays) SetEffect(StarFlag);
}

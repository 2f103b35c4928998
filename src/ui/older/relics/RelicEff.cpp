/*
 * Turns a bit mask of relics into a count for each star and plays the matching animations in an
 * endless routine. SetEffect must fill StarList before it starts Replay, because Light picks its
 * triggers from those counts.
 */
#include "ui/older/relics/RelicEff.h"

#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/world/Animator.h"
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/RelicTables.h"
#include "tables/growth/TextData_RelicPartsInfo.h"

COMPONENT(RelicEff, Component, FIELDS(ContentsObject, Stars, Lines), ACTIONS(LightInTurn, LightAtOnce))
OPTIONAL(RelicEff, LightInTurn, LightAtOnce) // for buttons beside a constellation

static uint32_t BitOf(int relic) {
    // Relic 1 gives bit 0 and relic 32 gives bit 31; the mask keeps the shift within the width of
    // the type.
    return 1u << ((relic - 1) & 31);
}

void RelicEff::Enabled() {
    uint32_t begun = 0;
    for (const auto& [part, held] : Game().dicRelicParts_HoldData)
        if (const auto* row = TextDataHolder::GetTextData_RelicPartsInfo().m_dicTextData_RelicPartsInfo.Get(part))
            begun |= BitOf(row->iRelic_Index);
    SetEffect(begun, true);
}

// The position in the mapping is the star's index. A group of relics 1, 2 and 3 with flag 0b101
// counts 2.
void RelicEff::ComputeStarList(uint32_t StarFlag) {
    StarList.Clear();
    for (const auto& [map, relics] : TextDataHolder::GetTextData_RelicInfo().m_dicRelicMapping)
        StarList.Add(static_cast<int>(std::ranges::count_if(
            relics, [&](const auto* relic) { return (StarFlag & BitOf(relic->iRelic_Index)) != 0; })));
}

void RelicEff::Light(int star, const std::string& state) {
    if (!HasRelics(star) || !Stars.Has(star)) return;
    Stars[star]->Object().SetActive(true);
    Stars[star]->SetTrigger(state + std::to_string(StarList[star]));
    if (!Lines.Has(star) || !HasRelics(star + 1)) return;
    Lines[star]->Object().SetActive(true);
    // The line follows the weaker end: counts 3 and 1 give "Start1".
    Lines[star]->SetTrigger(state + std::to_string(std::min(StarList[star], StarList[star + 1])));
}

void RelicEff::HideAll() {
    for (const List<Ref<Animator>>& parts : {Stars, Lines})
        for (const Ref<Animator>& part : parts) part->Object().SetActive(false);
}

void RelicEff::SetEffect(uint32_t _RelicFlag, bool _bStart) {
    // An earlier routine would go on lighting stars from the new counts.
    Stop(replay);
    ContentsObject->SetActive(_RelicFlag != 0);
    if (_RelicFlag == 0) return;
    ComputeStarList(_RelicFlag);
    Start(replay, Replay(_bStart));
}

Routine RelicEff::Replay(bool _bStart) {
    constexpr float BetweenStars = 0.4f, BetweenReplays = 30;
    while (true) {
        HideAll();
        int StarIndex = 0;
        while (StarIndex < Stars.Count() && !HasRelics(StarIndex)) ++StarIndex;
        // Dark stars after the first lit one still take their time. Counts 0, 2, 0, 1 light star 1
        // at once and star 3 after 0.8 seconds.
        for (; StarIndex < Stars.Count(); ++StarIndex) {
            Light(StarIndex, _bStart ? "Start" : "Loop");
            if (_bStart) co_await Seconds(BetweenStars);
        }
        // Later rounds run in turn, even if the first lit everything at once.
        _bStart = true;
        co_await Seconds(BetweenReplays);
    }
}

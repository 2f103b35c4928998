/*
 * Fills a small window with the stats of one step before opening it, and ignores requests to close
 * while its animation is playing.
 */
#include "ui/growth/soulfire/UICon_SoulFireResult.h"

#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "ui/growth/soulfire/SoulFireTexts.h"

COMPONENT(UICon_SoulFireResult, UICon, FIELDS(_Animation, _ContentsText), ACTIONS())

void UICon_SoulFireResult::Open(int SoulFireGroupIndex, int Step) {
    _ContentsText->SetText(SoulFireTexts::StatsOfStep(SoulFireGroupIndex, Step));
    Open();
}
void UICon_SoulFireResult::Close() {
    if (!_Animation->IsPlaying()) UICon::Close();
}

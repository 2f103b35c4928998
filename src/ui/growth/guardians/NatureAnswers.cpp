/*
 * Passes answers on to the windows that can show them, and drops them where none is open. Rolls
 * and decisions go to the newer window and, for guardians, also to the panel of the older one.
 * Engravings go to the panels of both spirit windows.
 */
#include "ui/growth/guardians/NatureAnswers.h"

#include "engine/ui/ShowPart.h"
#include "protocol/enums/Shops.h"
#include "ui/framework/OpenWindows.h"
#include "ui/growth/guardians/SpiritEngrave.h"
#include "ui/growth/guardians/UICon_Confirm_Sinsung.h"
#include "ui/older/guardians/SinSuUIContainer.h"
#include "ui/older/guardians/SinSungContainer.h"

static Ref<UICon_Confirm_Sinsung> NatureWindow() {
    return Opened<UICon_Confirm_Sinsung>(enum_UICon::UICon_Confirm_Sinsung);
}
// The older window's panel, which only knows guardians.
static Ref<SinSungContainer> OlderPanelFor(enum_SinsungType kind) {
    // Other kinds give null before the older window is even asked for, and a panel that is hidden
    // in that window counts as absent.
    const auto older = kind == enum_SinsungType::Sinsu ? SinSuUIContainer::Opened() : nullptr;
    return older && IsShown(older->SinSungContainer) ? older->SinSungContainer : nullptr;
}

void NatureAnswers::ShowRoll(enum_SinsungType kind, int index, std::span<const uint32_t> lines) {
    if (const auto window = NatureWindow()) window->SinSungResult(lines, index);
    if (const auto panel = OlderPanelFor(kind)) panel->SinSungBuyeoResult(index);
}
void NatureAnswers::ShowDecision(int decision, enum_SinsungType kind, int index, std::span<const uint32_t> lines) {
    if (const auto window = NatureWindow()) window->SinSungApplyResult(decision, index, lines);
    if (const auto panel = OlderPanelFor(kind)) panel->SinSungBuyeoApplyResult(decision);
}
void NatureAnswers::ShowEngraving(int result, int index) {
    // The answer doesn't tell the kind, so both panels get it.
    // SpiritEngrave::ClickEngrave_ServerRespone sorts this out: it plays the effect only if the
    // panel is active on the screen.
    for (const enum_UICon window : {enum_UICon::UICon_Transform, enum_UICon::UICon_Suho})
        if (const auto panel = PartOf<SpiritEngrave>(window)) panel->ClickEngrave_ServerRespone(result, index);
}

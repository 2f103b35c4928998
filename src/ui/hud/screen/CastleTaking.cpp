/*
 * Shows a clan's taking of the castle as a countdown. Castle_OccupyState fills the panel and
 * starts a timer that calls OccupyTime_Start by its name; at 0 OccupyTime_End stops the timer and
 * hides the panel. Both ends go through OccupyCon_Active, which keeps SiegeCourse::IsBeingTaken in
 * step with the panel. SiegeSignboard_Display needs that flag, so it has to be called after the
 * taking has begun.
 */
#include "ui/hud/screen/CastleTaking.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/rules/SiegeRules.h"
#include "game/state/OwnState.h"
#include "game/state/SiegeCourse.h"
#include "game/texts/ClanText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/ClanMarks.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/OpenWindows.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/UICon_Boss_Hp.h"
#include "ui/social/PlayerLists.h"
#include "world/FieldNews.h"
#include "world/NPC.h"

void CastleTaking::Castle_OccupyState(std::optional<uint32_t> seconds, const std::string& munpaName,
                                      const stMunpaSymbolInfo& symbol, uint32_t maxSeconds) {
    // Used only if no time is told. A told 0 stays 0 and ends the countdown below.
    constexpr uint32_t Usual = 60;
    const uint32_t left = seconds.value_or(Usual);
    const std::string taker = ClanText(munpaName);
    for (const Ref<Image>& mark : {Image_MunpaMark, image_SiegeTarget})
        PlayerLists::ShowClanMark(mark, NumberOfMark(symbol));
    OccupyCon_Active(true);
    if (Slider_CastleOccupy) {
        Slider_CastleOccupy->SetMax(static_cast<float>(maxSeconds));
        Slider_CastleOccupy->SetValue(static_cast<float>(left));
    }
    WriteText(Text_CastleOccupy, taker);
    if (rect_SiegeOccupyTextCon) rect_SiegeOccupyTextCon->RebuildNow();
    if (rect_SiegeOccupyCon) rect_SiegeOccupyCon->RebuildNow();
    WriteText(Text_SiegeTarget, taker + Words("UI.SIEGE.UI.9"));
    if (const auto bar = Visible<UICon_Boss_Hp>(enum_UICon::UICon_Boss_Hp)) bar->FollowSiege();
    // The panel was switched on above, so 0 must switch it off again. Returning here also keeps
    // the unsigned left - 1 from wrapping round to 4294967295.
    if (left == 0) return OccupyTime_End();
    ui32_Timer_Local.SetEnd(left - 1); // the first of these seconds has begun
    ui32_Timer_Local.Run(Screen(), "OccupyTime_Start");
}

void CastleTaking::OccupyTime_Start() {
    const int64_t left = ui32_Timer_Local.Left();
    if (Slider_CastleOccupy) Slider_CastleOccupy->SetValue(static_cast<float>(left));
    CountDown::Write(Text_SiegeTimer, left, TimeLeftText(left, TimeForm::InSeconds));
    if (left == 0) OccupyTime_End();
}
void CastleTaking::OccupyTime_End() {
    ui32_Timer_Local.Stop(Screen());
    OccupyCon_Active(false);
}
void CastleTaking::OccupyCon_Active(bool on) {
    OwnState<SiegeCourse>().IsBeingTaken = on;
    ShowPart(OccupyCon, on);
}

// Only the type is checked here, not the index, so the caller must pass the signboard and no other
// NPC.
void CastleTaking::SiegeSignboard_Display(const Ref<NPC>& signboard) {
    if (!OwnState<SiegeCourse>().IsBeingTaken || !SiegeTarget || !signboard || signboard->myType != CharacterType::NPC)
        return;
    SiegeSignboard_Active(true);
    // The parent is changed first, because the position and scale set below are relative to it.
    SiegeTarget->SetParent(signboard->TargetDisPlayCon, Keep::Local);
    // The mark's usual place is above names and life bars, but the signboard has neither.
    constexpr float OverRoof = -92;
    if (RectTransform* place = SiegeTarget->Rectangle()) place->SetAnchoredPosition({0, OverRoof});
    SiegeTarget->SetLocalScale(Vector3::One);
    SiegeTarget->SetAsFirstSibling();
}
void CastleTaking::SiegeSignboard_Active(bool bActive) {
    ShowPart(SiegeTarget, bActive);
}
// The array exists for its initialisers, which register both listeners when the program starts.
static const int signboardGoes[] = {
    FieldNews::Died.Add([](Character& who) {
        const auto* npc = dynamic_cast<const NPC*>(&who);
        const Ref<BaseScreenUI> screen = npc && npc->Index() == SiegeRules::SignBoard ? MainScreen() : nullptr;
        if (screen) screen->SiegeSignboard_Active(false);
    }),
    // Another NPC may use the same object later, so the mark is taken off when this one leaves.
    FieldNews::Left.Add([](Clickable& who) {
        const auto* npc = dynamic_cast<const NPC*>(&who);
        const Ref<BaseScreenUI> screen = npc ? MainScreen() : nullptr;
        // Every NPC that leaves gets here, so the parent is compared: without that, a passing
        // merchant would take the mark off the signboard.
        if (screen && screen->SiegeTarget && screen->SiegeTarget->Parent() == npc->TargetDisPlayCon)
            screen->SiegeSignboard_Active(false);
    }),
};

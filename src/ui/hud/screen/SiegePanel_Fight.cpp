// The state of the fight for the castle: the gates, the sacred objects, and the characters who carry their power.
#include "ui/hud/screen/SiegePanel.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/records/SocialRecords.h"
#include "game/rules/SiegeRules.h"
#include "game/state/OwnState.h"
#include "game/state/SiegeCourse.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/PackedDetails.h"
#include "ui/castles/siege/Castle_FindPath.h"
#include "ui/castles/siege/Sinmul_HitAnimation.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/PlayUIManager.h"
#include "world/LifeBars.h"
#include "world/PC.h"

// Expects per cent, from 0 to 100. A missing gauge is passed over.
static void ShowLife(const Ref<Slider>& gauge, float percent) {
    if (!gauge) return;
    // A gauge that still ranges to 1 would be full at any life from 1 per cent up, so it is
    // widened to 100. Other ranges are kept.
    if (gauge->Max() == 1) gauge->SetMax(100);
    FillBossLife(gauge, percent);
}
static void ShowGates(const SiegePanel& panel, const std::array<float, 3>& lives) {
    WriteText(panel.Text_CastleGateName, Words("UI.SIEGE.LIVE.CASTLEGATE.MSG.3"));
    // The order south, east, north has to match the order of the lives, since they are paired by
    // position alone.
    const std::pair<Ref<Slider>, Ref<Image>> gates[] = {{panel.Slider_SouthCastleGateHp, panel.Image_SouthCastleGate},
                                                        {panel.Slider_EastCastleGateHp, panel.Image_EastCastleGate},
                                                        {panel.Slider_NorthCastleGateHp, panel.Image_NorthCastleGate}};
    for (size_t i = 0; const auto& [gauge, picture] : gates) {
        const float life = lives[i++];
        // Nothing here takes the grey away again; SiegeMap_Msg does so at Eve and at Ing.
        if (life == 0) SetGrey(picture, true); // until the next siege, even if its life rises again
        ShowLife(gauge, life);
    }
}
static void ShowSacredObjects(const SiegePanel& panel, const std::array<float, 4>& lives) {
    for (int i = 0; i < SiegeRules::SacredObjects; ++i) {
        // The lists may hold fewer entries than there are objects. A missing gauge or flash
        // becomes null, and the rest is still shown.
        const Ref<Slider> gauge = panel.Slider_SinmulHp.Has(i) ? panel.Slider_SinmulHp[i] : nullptr;
        const Ref<Sinmul_HitAnimation> flash = panel.HitAnimation.Has(i) ? panel.HitAnimation[i] : nullptr;
        // The old value must be read before ShowLife overwrites it. Without a gauge it equals the
        // new life, so nothing flashes.
        const float life = lives.at(static_cast<size_t>(i)), before = gauge ? gauge->Value() : life;
        ShowPart(flash, true);
        ShowLife(gauge, life);
        // Any change flashes unless the object is back at full life: from 80 to 75 it does, from
        // 75 to 75 or from 75 to 100 it doesn't.
        if (flash && life != 100 && life != before) flash->HitAnimation();
    }
}

void SiegePanel::Receive_SiegeTab_ProgressInfo(const SiegeProgress& progress) {
    // A decided siege may still have time left by the server's count, but its clock stays off.
    if (progress.Seconds == 0 || isDecided) {
        SiegeTimeOff();
    } else {
        // The end comes first, because Run takes a step at once and would switch the clock off if
        // no time were left. Each message sets the end anew, which corrects a running clock as
        // well.
        SiegeStart_LimitTime.SetEnd(static_cast<uint32_t>(progress.Seconds));
        SiegeStart_LimitTime.Run(Screen(), "SiegeTabStart_TimeProcess");
    }
    OwnState<SiegeCourse>().GateLife = progress.Gates;
    ShowGates(*this, progress.Gates);
    // All three must be down: lives of 0, 0 and 12 leave the panel as it is.
    const bool haveGatesFallen = std::ranges::all_of(progress.Gates, [](float life) { return life == 0; });
    // Hides the panel if the player isn't on the castle's map.
    if (haveGatesFallen && IsSiegeShown()) QuestCon_StateChange();
    const List<std::string>& holders = progress.Holders;
    // Objects all at 100 with no holder named give false; a single one at 99 or a single name is
    // enough for true. ShowSignsOfObjects reads the result, so it has to be called afterwards.
    areObjectsFought = std::ranges::any_of(progress.Objects, [](float life) { return life != 100; }) ||
                       std::ranges::any_of(holders, [](const std::string& name) { return !name.empty(); });
    ShowSignsOfObjects();
    if (const Ref<Castle_FindPath>& signs = Screen().castle_FindPath) signs->ShowTaken();
    ShowSacredObjects(*this, progress.Objects);
    // Runs only as far as both lists reach. If no holders were sent, the lines keep what they
    // showed before.
    for (int i = 0; i < std::min(holders.Count(), Text_SinmulBuff_Char.Count()); ++i) {
        WriteText(Text_SinmulBuff_Char[i], holders[i].empty() ? Words("UI.SIEGE.NO_HOLDER") : PlayerText(holders[i]));
        if (Image_SinmulBuff_Char.Has(i)) ShowPart(Image_SinmulBuff_Char[i], !holders[i].empty());
    }
}

void SiegePanel::SiegeTabStart_TimeProcess() {
    const int64_t left = SiegeStart_LimitTime.Left();
    if (left == 0) return SiegeTimeOff();
    CountDown::Write(Text_SiegeTab_RemainTime, left, TimeLeftText(left, TimeForm::Clock));
}
// After a decision the caption already says so and the time is left empty; otherwise NoneText
// stands in its place. Unlike SiegeTime_Reset, this keeps the End of the countdown.
void SiegePanel::SiegeTimeOff() {
    SiegeStart_LimitTime.Stop(Screen());
    WriteText(Text_SiegeTab_RemainTime, isDecided ? "" : NoneText);
}

// The signs lie over the field, so they only come when there is something to see or to follow.
void SiegePanel::ShowSignsOfObjects() {
    ShowPart(Screen().castle_FindPath, areObjectsFought || IsShown(Castle_SinmulTab));
}
void SiegePanel::CurCastleWar_State(GaugeTab tab) {
    if (tab < Gates || tab > Research) return;
    const auto light = [tab](const Ref<Text>& caption, GaugeTab its) {
        if (caption) TextColours::SetTextColor(tab == its ? ChosenTab : OtherTab, caption);
    };
    light(Text_CastleGateTab, Gates);
    light(Text_CastleSinmulTab, Objects);
    light(Text_CastleReserchTab, Research);
    // Research only lights its caption, and the page that was open before stays open.
    if (tab == Research) return;
    ShowPart(Castle_GateTab, tab == Gates);
    ShowPart(Castle_SinmulTab, tab == Objects);
    // Has to follow the switch of pages, because it looks at whether the page of the objects is
    // shown.
    ShowSignsOfObjects();
    if (tab == Objects)
        for (const Ref<Sinmul_HitAnimation>& flash : HitAnimation) ShowPart(flash, true);
}

// --- Those who carry the power of a sacred object

void SiegePanel::Castle_SinmulBuffPosSet(int object, uint32_t tile) {
    // Only updates a holder who is already known; a position for any other object is dropped. The
    // record is shared with the dictionary, so CastleSinmulBuff_FindPath sees the new place.
    const std::shared_ptr<SinmulBuff_Char> holder = Game().dic_SinmulBuff.Get(object);
    if (!holder) return;
    holder->PosX = NarrowTile::X.In(tile);
    holder->PosY = NarrowTile::Y.In(tile);
}
void SiegePanel::CastleSinmulBuff_FindPath(int object) {
    const std::shared_ptr<SinmulBuff_Char> holder = Game().dic_SinmulBuff.Get(object);
    // Both a known holder and the player's switch for this object are needed. The arrow gets the
    // tile that was stored last.
    if (!holder || !Game().dic_SinmulBuff_OnOff.Get(object)) return;
    const Int3 SinmulVector2Int{holder->PosX, holder->PosY};
    UIManager::instance->SetFindPosArrow_Only_Transform(SinmulVector2Int);
}

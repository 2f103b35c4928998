// Sieges on the main screen: their stage and its countdown. Each new stage comes from the server; the end of a
// countdown doesn't start the next stage.
#include "ui/hud/screen/SiegePanel.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/rules/SiegeRules.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "requests/CastleOrders.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/castles/siege/Castle_FindPath.h"
#include "ui/castles/siege/Uicon_Siege.h"
#include "ui/dungeons/LeavingFor.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/ToolTip.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/maps/UICon_Minimap.h"
#include "ui/older/PlayUIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
using enum Siege_State;

// The icon's picture for a stage, and what that picture means. Empty for a stage without an icon.
struct StageSign {
    // ShowStageNow takes a null Picture as the sign that the stage has no icon.
    const char *Picture = nullptr, *Meaning = nullptr;
};
StageSign SignOf(Siege_State stage) {
    switch (stage) {
    case Ready: return {"Siege_SiegeWaiting", "UI.SIEGESTATE.WAIT"};
    case Eve: return {"Siege_SiegeAlmost", "UI.SIEGESTATE.EVE"};
    case Ing: return {"Siege_SiegeStart", "UI.SIEGESTATE.ING"};
    default: return {};
    }
}
// Needs a sign with a picture, and Btn_Siege has to be set. The image and the tooltip may be
// missing and are then passed over.
void ShowIcon(const SiegePanel& panel, const StageSign& sign) {
    ShowPart(panel.Btn_Siege, true);
    if (panel.Img_Siege)
        panel.Img_Siege->SetSprite(UIManager::instance->GetSprite(sign.Picture, AtlasType::BundleIconAtlas));
    if (const auto tip = panel.Btn_Siege->GetComponentInChildren<ToolTipWords>(true)) tip->Words = sign.Meaning;
}
} // namespace

// --- The stage, with the time until the next one

void SiegePanel::SiegeIcon_Setting(uint32_t untilNext) {
    // During the fight the number counts to the fight of all against all, which has a countdown of
    // its own. In other stages 600 means that End becomes the server's present time plus 600.
    if (Game().Base_SiegeState == Ing)
        Screen().Set_Free_For_All_RemainTime(untilNext);
    else
        fSiege_RemainT.SetEnd(untilNext);
    // The end has to be set before this call, since the countdown takes its first step at once and
    // would stop itself if it found no time left.
    ShowStageNow();
}
// Works from the stored stage and the stored end alone, so SiegeIcon_FieldCheck can call it on a
// new map without fresh news from the server. End is a point in time, not a remainder, so it is
// still right then.
void SiegePanel::ShowStageNow() {
    if (!TextDataHolder::GetTextData_Define().HasSieges()) return ForgetStage();
    const Siege_State stage = Game().Base_SiegeState;
    const StageSign sign = SignOf(stage);
    if (!sign.Picture) return ForgetStage();
    if (stage == Ing) Screen().Init_Free_For_All();
    if (IsOnCastleMap()) {
        CastleState_Tab();
    } else {
        ShowIcon(*this, sign);
    }
    // While the fight goes on, the icon has no clock. In Ready and Eve, Run writes the first value
    // immediately.
    if (stage == Ing)
        SiegeTime_Reset();
    else
        fSiege_RemainT.Run(Screen(), "SiegeTime_Set");
    // Entering a map can lead here again in the same stage, and Temp_SiegeState keeps that from
    // being announced twice. Ready is neither announced nor remembered.
    if (stage != Ready && Temp_SiegeState != stage) {
        SiegeMap_Msg(stage, "");
        Temp_SiegeState = stage;
    }
    UIManager& windows = *UIManager::instance;
    // If the window of the siege is open, it asks the server for the declarations again.
    if (stage == Eve && windows.CheckUIActive(enum_UICon::UICon_Siege))
        windows.Find<Uicon_Siege>(enum_UICon::UICon_Siege)->TabClick(SiegeTab::Declarations);
}

// The screen calls this by the name given to Run. When nothing is left, the step stops its own
// countdown and empties the text.
void SiegePanel::SiegeTime_Set() {
    const int64_t fBasic_RemainT = fSiege_RemainT.Left();
    if (fBasic_RemainT == 0) return SiegeTime_Reset();
    CountDown::Write(Text_Siege, fBasic_RemainT, TimeLeftText(fBasic_RemainT, TimeForm::ClockWithHours));
}
void SiegePanel::SiegeTime_Reset() {
    fSiege_RemainT.Stop(Screen());
    WriteText(Text_Siege, "");
    // A later Run without a new SetEnd then finds no time left and ends at its first step, rather
    // than going on with the old time.
    fSiege_RemainT.End = 0;
}
// Leaves the countdown running, unlike ForgetStage. CastleState_Tab relies on that: in Ready and
// Eve the icon's clock goes on behind the hidden button.
void SiegePanel::SiegeIcon_Reset() {
    if (Img_Siege) Img_Siege->SetSprite(nullptr);
    WriteText(Text_Siege, "");
    ShowPart(Btn_Siege, false);
}
void SiegePanel::ForgetStage() {
    SiegeIcon_Reset();
    SiegeTime_Reset();
}

void SiegePanel::ShowSiegeHere() {
    SiegeIcon_FieldCheck();
    if (IsOnCastleMap()) {
        // Needed although the check above may have called it already: for None and End the check
        // doesn't get that far, and it is this call that hides the panel.
        CastleState_Tab();
    } else {
        QuestCon_StateChange();
        Screen().OccupyTime_End();
        Screen().SiegeSignboard_Active(false);
    }
    Screen().Init_Free_For_All();
}
void SiegePanel::SiegeIcon_FieldCheck() {
    // While this is set, Receive_SiegeTab_ProgressInfo refuses to start the clock, so it is
    // cleared before the new map's state arrives.
    isDecided = false;
    const Siege_State stage = Game().Base_SiegeState;
    // wasShown must be read before ForgetStage hides the button; afterwards it would be false each
    // time and the panel's clock would not be ended.
    const bool isOver = stage == Siege_State::None || stage == End, wasShown = IsShown(Btn_Siege);
    if (isOver) {
        ForgetStage();
        if (wasShown) SiegeTimeOff();
    } else if (!wasShown) {
        // The icon is also hidden on castle maps, so coming from one leads here and brings it
        // back. If it is shown already and the new map has no castle, nothing needs to change.
        ShowStageNow();
    } else if (IsOnCastleMap()) {
        CastleState_Tab();
    }
}

// On castle maps the icon is hidden, since this panel shows more.
void SiegePanel::CastleState_Tab() {
    SiegeIcon_Reset();
    const Siege_State stage = Game().Base_SiegeState;
    // Another kind of battle keeps the panel hidden, whatever the stage of the siege is.
    const bool isSiege = !SiegeRules::IsInOtherBattle() && (stage == Ready || stage == Eve || stage == Ing);
    for (const Ref<SceneObject>& part : questTanCon_Child_Castle) ShowPart(part, isSiege);
    // Only the caption is chosen here. The time beside it comes from
    // Receive_SiegeTab_ProgressInfo, which counts to the start first and then to the end.
    if (stage == Ready || stage == Eve)
        WriteText(Text_SiegeTab, Words("UI.MAIN.SIEGE.STARTREMAINTIME"));
    else if (stage == Ing) {
        SiegeTime_Reset();
        WriteText(Text_SiegeTab, Words("UI.MAIN.SIEGE.ENDREMAINTIME"));
    }
    if (const Ref<UICon_Minimap>& map = Screen()._UICon_Minimap) map->ShowDanger();
}

// Does nothing on a castle's map, so callers needn't check where the player is.
void SiegePanel::QuestCon_StateChange() {
    if (IsOnCastleMap()) return;
    for (const Ref<SceneObject>& part : questTanCon_Child_Castle) ShowPart(part, false);
    // Ends the search for characters with the power of a sacred object.
    const Ref<Castle_FindPath>& finder = Screen().castle_FindPath;
    for (int i = 0; finder && i < finder->Effect_Sinmul.Count(); ++i) finder->CancelFindPath_Target(i);
}

// --- Where others find room below it

bool SiegePanel::IsSiegeShown() const {
    return IsShown(PanelOfSiege());
}
// How far a part reaches down in what it hangs from; 0 while it is hidden.
static float LowerEnd(const Ref<SceneObject>& part) {
    return IsShown(part) ? -part->Rectangle()->OffsetMin().Y : 0;
}
// Hidden parts count as 0 and so never win: lower ends of 180, 0 and 240 give 240, and with
// nothing shown the result is 0.
float SiegePanel::EndOfLines() {
    return std::max(
        {LowerEnd(PanelOfSiege()), LowerEnd(Screen().Go_Free_For_All_RemainCon), LowerEnd(Screen().OccupyCon)});
}
float SiegePanel::EndOfAll() {
    const Ref<Castle_FindPath>& objects = Screen().castle_FindPath;
    if (!IsShown(objects)) return EndOfLines();
    // The objects are measured within the panel, so the panel's own distance from the top is
    // added. With an upper edge at -20 and objects reaching down 300, they end at 320, which
    // counts only if the lines end higher.
    const float panel = -PanelOfSiege()->Rectangle()->OffsetMax().Y;
    return std::max(EndOfLines(), panel + LowerEnd(&objects->Object()));
}

// --- The way out

void SiegePanel::OnClickCastle_Escape() {
    // Asked twice, before the question and after the answer, because the character can die while
    // the question is open. Each refusal also tells the player why.
    auto isDead = [] {
        if (OwnCharacter()->deadOrAlive != DeadOrAlive::DEAD) return false;
        ToastWords("UI.SIEGE.WARP.ERROR.MSG.1");
        return true;
    };
    if (isDead()) return;
    LeavingFor::AskWhether({.Content = Words("UI.SIEGE.WARP.MSG.1")}, OnYes([isDead] {
                               if (!isDead()) CastleOrders::Escape(Game().curCastleIndex);
                           }));
}

// The map of a siege: the places to which the player can warp. He selects one, and a button takes him there or says why
// it can't.
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/SiegeRules.h"
#include "game/state/OwnState.h"
#include "game/state/SiegeCourse.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/enums/Castles.h"
#include "requests/CastleOrders.h"
#include "ui/castles/siege/Castle_WorldMap.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UISoundManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// --- The places

void Castle_WorldMap::OnClickWarp(int iWarpPointIndex) {
    iWarpPointIndex_Local = iWarpPointIndex;
    Select_Icon();
    // The note names the selected camp only for attackers outside the castle's map, so only then
    // must it follow a new selection. While the button is dark, the note holds the reason for that
    // and must stay.
    if (bAttackerCheck && _CastleTeam == CastleTeam::Attacker && !IsOnCastleMap())
        WriteText(Text_WhyNot, Words(WayToCamp()));
}
const char* Castle_WorldMap::WayToCamp() const {
    // Every place other than SouthCamp is named as the east camp.
    return iWarpPointIndex_Local == CastlePlace::SouthCamp ? "UI.SIEGE.WARPUSE.TO.SOUTH_CAMP"
                                                           : "UI.SIEGE.WARPUSE.TO.EAST_CAMP";
}
void Castle_WorldMap::Select_Icon() {
    // Both sides share one row of numbers: from SouthCamp upwards they belong to the attackers,
    // below it to the defenders. The index counts from the side's first place, so SouthCamp and
    // LowerCourt both give 0, each in its own list.
    const bool isAttackers = iWarpPointIndex_Local >= CastlePlace::SouthCamp;
    const auto& places = isAttackers ? rect_Attacker_WarpPoint : rect_Defencer_WarpPoint;
    const int index = iWarpPointIndex_Local - (isAttackers ? CastlePlace::SouthCamp : CastlePlace::LowerCourt);
    if (!rect_Select || !places.Has(index)) return;
    ShowPart(rect_Select, true);
    // As a child of the icon the frame moves with it, and the offset below counts from there.
    rect_Select->Object().SetParent(&places[index]->Object(), Keep::Local);
    rect_Select->SetAnchoredPosition({0, 70});
}
bool Castle_WorldMap::IsOccupied() {
    return OwnState<SiegeCourse>().IsBeingTaken;
}

// --- The button

void Castle_WorldMap::ShowWarp(bool canWarp, const std::string& caption, const std::string& note) {
    bAttackerCheck = canWarp;
    if (Image_Warp) {
        SetLit(Image_Warp, canWarp);
        Image_Warp->TakesTouches = canWarp;
        // During the countdown the note is empty, so a press on the dark button gets this general
        // answer instead.
        SetWhyDead(Image_Warp, note.empty() ? Words("SYSTEM.CANT.CURRENT.WARP") : note);
    }
    WriteText(Text_Warp_RemainTime, caption);
    WriteText(Text_WhyNot, note);
}

// While the player must wait, the button shows how long.
void Castle_WorldMap::WarpRemainSec(uint32_t sec) {
    untilWarp.Stop();
    // The countdown needs an end, not a duration: 30 seconds at server time 1000 end at 1030. With
    // 0 the old countdown just stops, and the button stays as it is.
    if (sec != 0)
        untilWarp.Start(*this, sec + CountDown::ServerNow(), [this](int64_t left) { Warp_TimeProcess(left); });
}
void Castle_WorldMap::Warp_TimeProcess(int64_t left) {
    if (left == 0) return WarpTimeOff();
    // ShowWarp empties the caption, so the remaining time must be written after it.
    ShowWarp(false, "", "");
    CountDown::Write(Text_Warp_RemainTime, left,
                     Words("UI.CASTLE.WORLDMAP.WARP.COOLTIME") + TimeLeftText(left, TimeForm::Clock));
}
void Castle_WorldMap::WarpTimeOff() {
    untilWarp.Stop();
    // Side, map and life may have changed during the wait, so the button is worked out anew.
    WarpUse_Check();
}

void Castle_WorldMap::WarpUse_Check() {
    if (_CastleTeam == CastleTeam::None)
        return ShowWarp(false, GameMain::GetAutoTranslate("Castle_WorldMap.WarpUse_Check.395.41"),
                        Words(SiegeRules::IsInOtherBattle() ? "UI.SIEGE.ERROR.MSG.15" : "UI.SIEGE.ERROR.MSG.18"));
    // Outside the castle's map a defender's selection doesn't count: OnClickWarp_Request sends him
    // to the yard.
    if (_CastleTeam == CastleTeam::Defencer)
        return OfferWay("UI.SIEGE.WARPUSE.MSG.3",
                        IsOnCastleMap() ? "UI.SIEGE.WARPUSE.TO.CHOSEN" : "UI.SIEGE.WARPUSE.TO.YARD");
    const Ref<PC> own = OwnCharacter();
    // Without a character the player counts as alive, which keeps the button dark for attackers on
    // the castle's map.
    const DeadOrAlive state = own ? own->deadOrAlive : DeadOrAlive::ALIVE;
    if (IsOnCastleMap()) return OfferAttackersWay(state);
    OfferWay(state == DeadOrAlive::ALIVE ? "UI.SIEGE.WARPUSE.MSG.4" : "UI.SIEGE.WARPUSE.MSG.3", WayToCamp());
}
void Castle_WorldMap::OfferWay(const char* caption, const char* where) {
    ShowWarp(true, Words(caption), Words(where));
}
// Inside the castle attackers can only choose a place when they come back to life.
void Castle_WorldMap::OfferAttackersWay(DeadOrAlive state) {
    switch (state) {
    case DeadOrAlive::ALIVE:
        // There is nothing to choose while he lives; his death shows the frame again.
        ShowPart(rect_Select, false);
        return ShowWarp(false, Words("UI.SIEGE.WARPUSE.MSG.1"), Words("UI.SIEGE.WARPUSE.MSG.5"));
    case DeadOrAlive::DEAD:
        ShowPart(rect_Select, true);
        return OfferWay("UI.SIEGE.WARPUSE.MSG.2", "UI.SIEGE.WARPUSE.TO.CHOSEN");
    default: return OfferWay("UI.SIEGE.WARPUSE.MSG.3", "UI.SIEGE.WARPUSE.TO.CHOSEN"); // he is just coming back to life
    }
}

void Castle_WorldMap::OnClickWarp_Request() {
    // A player without a side would pass as an attacker here; WarpUse_Check keeps the button dark
    // for him.
    const bool isDefender = _CastleTeam == CastleTeam::Defencer;
    const int place = iWarpPointIndex_Local;
    const int castle = Game().curCastleIndex;
    if (!IsOnCastleMap()) {
        if (isDefender)
            CastleOrders::Move(castle, CastlePlace::YardOfDefenders);
        else
            CastleOrders::MoveToCamp(castle, place);
        return UISoundManager::Play(SoundType::공성_필드입장);
    }
    if (!isDefender) return CastleOrders::ComeBack(castle, place);
    // WarpUse_Check doesn't ask about this, so the button stays lit and the refusal comes with the
    // press.
    if (IsOccupied()) return ToastWords("UI.SIEGE.WARPUSE.MSG.6");
    CastleOrders::Move(castle, place);
}

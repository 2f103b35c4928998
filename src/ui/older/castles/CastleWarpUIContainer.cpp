/*
 * Lists the castles that the player can travel to for a siege, and sends him there for a price.
 * SetWarpBtn fills the rows from Game().dic_Castle, both when the window opens and when there is
 * news of sieges. A press goes from the row to CastleWarp, which checks the chosen way and asks
 * for confirmation; only a yes in Move_ConfirmRecive leads to the order. Each filled row runs its
 * own countdown, which is started again whenever the row is set.
 */
#include "ui/older/castles/CastleWarpUIContainer.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/CastleActions.h"
#include "requests/CastleOrders.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "ui/castles/CastleOwner.h"
#include "ui/framework/UICon.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/castles/CastleUIContainer.h"
#include "ui/older/castles/OlderSieges.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_CastleWarp, Component,
          FIELDS(Image_Castle_Tab, Image_MunpaMark, Text_CastleName, Text_MunpaName, Text_ProgressTime, Text_CostCoin,
                 Button_Type1_Warp30, Button_Type1_Warp31, Button_Type1_Warp32),
          ACTIONS(ClickWarp))
COMPONENT(CastleWarpUIContainer, Component, FIELDS(Button_Type1_CastleWarp, Text_None), ACTIONS(Open, Close))

// Whether the rules let the player take this way, a CastleAction. They allow two ways for which the rows below have no
// button: defenders may go inside the castle of servers, and a strong point that nobody holds can also be defended.
static bool CanTake(const class_CastleInfo& castle, int way) {
    const bool attacks = way == CastleAction::Attack;
    const bool isPoint = KindOfCastle(castle.iCastleID) == enum_CastleType::StrongPoint;
    if (way == CastleAction::DefendInside && isPoint) return false; // strong points have no inside
    const int side = OwnSideIn(castle);
    // With an owner, challengers can only attack and the owner's side can only take the other
    // ways. Without one, belonging to some side is enough to attack. So a challenger of a main
    // castle that nobody holds gets true for Attack and false for DefendInside.
    if (HasOwner(castle)) return side == (attacks ? ArmySide::Challenger : ArmySide::Owner);
    return side != ArmySide::Nobody && (attacks || isPoint); // nobody defends a great castle that nobody holds
}

static const bool waysFollowSieges = News::Hears(Refresh::Sieges, [] {
    // A window that isn't open can miss this news, because Open fills the rows from the present
    // state.
    if (const auto window = OpenedOlder(&PlayUIManager::CastleWarpUIContainer_)) window->SetWarpBtn();
});

void CastleWarpUIContainer::Open() {
    if (!Game().dic_Castle.Empty()) return SetWarpBtn();
    Log::Error("CastleWarpUIContainer Open Error");
    Close();
}
void CastleWarpUIContainer::Close() {
    UICon::GoOutOfView(Object());
}

void CastleWarpUIContainer::SetWarpBtn() {
    // Fewer castles may fit than last time, so all rows are hidden first and Set shows the used
    // ones again.
    for (const auto& row : Button_Type1_CastleWarp) ShowPart(row, false);
    int next = 0;
    for (const auto& [index, castle] : Game().dic_Castle) {
        const _TextData_CastleInfo* row = CastleRowOf(index);
        // No rows are made here, so castles are left out once the rows are used up. next moves
        // only when a row is filled: if the first castle doesn't fit and the second does, the
        // second gets row 0.
        if (!row || !castle || !Button_Type1_CastleWarp.Has(next)) continue;
        if (CanBeReached(enum_CastleType{row->iCastle_Type}) && OwnSideIn(*castle) != ArmySide::Nobody)
            Button_Type1_CastleWarp[next++]->Set(*row, *castle);
    }
    ShowPart(Text_None, next == 0);
}

void CastleWarpUIContainer::CastleWarp(int castleID, int warpType) {
    const auto castle = Game().dic_Castle.Get(castleID);
    const auto* row = CastleRowOf(castleID);
    if (!castle || !row) return;
    if (Game().TellIfPKCool("CastleWarpUIContainer.CastleWarp.253.73")) return;
    // The row may have been drawn before the castle changed hands, so the way is judged by the
    // present state and not by the button that was visible.
    if (!CanBeReached(KindOfCastle(castleID)) || !CanTake(*castle, warpType)) return;
    OlderDialog().SetConfirm_Cost(
        {.Kind = CostType::Coin,
         .strCostT = Words("CastleWarpUIContainer.CastleWarp.360.75"),
         .cost = row->iCastle_WarpCost},
        {this, [=, this](bool bConfirm) { Move_ConfirmRecive(bConfirm, castleID, warpType); }},
        Words("CastleWarpUIContainer.CastleWarp.360.157"));
}

void CastleWarpUIContainer::Move_ConfirmRecive(bool bConfirm, int CastleID, int WarpType) {
    if (!bConfirm) return;
    // The player may have died while the dialog was open, so his character is looked up only now.
    // The PK check is repeated for the same reason.
    const Ref<PC> me = OwnCharacter();
    if (!me || me->deadOrAlive != DeadOrAlive::ALIVE)
        return ToastWords("CastleWarpUIContainer.Move_ConfirmRecive.368.77");
    if (Game().TellIfPKCool("CastleWarpUIContainer.Move_ConfirmRecive.373.77")) return;
    Game().playerControl->ClearAllAction();
    CastleOrders::GoBy(CastleID, WarpType);
}

// --- A row

void ListItem_CastleWarp::Set(const _TextData_CastleInfo& row, const class_CastleInfo& castle) {
    const enum_CastleType type{row.iCastle_Type};
    // A castle that nobody holds doesn't count as defended, so its row offers the third button
    // whatever side the player is on. The first button needs his side to own the castle, and the
    // second needs a main castle as well.
    const bool defends = HasOwner(castle) && OwnSideIn(castle) == ArmySide::Owner;
    iCastleID = row.iCastle_Index;
    Object().SetActive(true);
    ShowPart(Button_Type1_Warp30, defends);
    ShowPart(Button_Type1_Warp31, defends && type == enum_CastleType::MainCastle);
    ShowPart(Button_Type1_Warp32, !defends);
    Text_CastleName->SetText(CastleUIContainer::GetCastleName(iCastleID));
    ShowCastlePicture(Image_Castle_Tab, row);
    PriceLook::ShowPrice(Text_CostCoin, row.iCastle_WarpCost, enum_CostType::Coin);
    ShowCastleOwner(castle, Text_MunpaName, Image_MunpaMark);
    TimeProgress(row.iCastle_Type);
}
void ListItem_CastleWarp::ClickWarp(int warpType) {
    Game().PlayUIManager_->CastleWarpUIContainer_->CastleWarp(iCastleID, warpType);
}
void ListItem_CastleWarp::TimeProgress(int cType) {
    const enum_CastleType type{cType};
    // The row may still be counting down for the castle it showed before. Without the stop, that
    // countdown could write over NoneText.
    remaining.Stop();
    if (!CanBeReached(type)) return Text_ProgressTime->SetText(NoneText);
    remaining.Start(*this, SiegeEndOf(type), [this](int64_t left) { SetRemainTime(left); });
}
void ListItem_CastleWarp::SetRemainTime(int64_t left) {
    static constexpr const char* keys[] = {"SYSTEM.CASTLE.WAR_END", "SYSTEM.CASTLE.WAR_START",
                                           "SYSTEM.CASTLE.WAR_RECRUITING_MERCENARIES"}; // by SiegePhase::Kind
    // left runs to the end of the siege, but the text shows phase.Left, which belongs to the
    // present phase. As phase.Now is the index into keys, a new kind of phase needs an entry at
    // its own place there.
    const SiegePhase phase = SiegePhase::At(left);
    CountDown::Write(Text_ProgressTime, phase.Left,
                     NamedText(Words(keys[phase.Now]), TimeLeftText(phase.Left, TimeForm::InWords)));
}

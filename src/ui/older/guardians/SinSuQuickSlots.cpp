/*
 * Shows the places for guardians in two panels and turns clicks into requests to the server. Both
 * panels are filled from Game().listSinSu_QuickSlot by the same function and share one class of
 * cell, which finds out from its parents what a click means. A click doesn't alter the list here;
 * when news about guardians arrives, the panels on show are opened again and so redrawn.
 */
#include "ui/older/guardians/SinSuQuickSlots.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UICon.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/guardians/SinSuUIContainer.h"

COMPONENT(ListItem_SinSuQuick, Component, FIELDS(SinSuIcon, Image_Selected, Image_SinSuBg, TrailObj),
          ACTIONS(ClickIcon))
COMPONENT(QuickRegistCon, Component, FIELDS(ListItem_SinSuQuick), ACTIONS(ClickInit, Close))
COMPONENT(SinSuQuickUIContainer, Component, FIELDS(ListItem_SinSuQuick),
          ACTIONS(Open, Close, ClickManage, ClickSummonOff))

void CallGuardian(int guardian) {
    // The talisman is checked first, so a player without one gets that message even if the
    // guardian couldn't be used anyway. WhyNotUse gives null when nothing stands in the way.
    if (Game().GetItemUnique(ToInt(MainItemIndex::SinSuSummonBujeog)) == 0)
        return ToastWords("SYSTEM.SINSU_SUMMON_ITEM_ERROR");
    if (const char* why = Spirits::Guardians().WhyNotUse(guardian)) return ToastWords(why);
    Game().networkMain->SinSu_Summon(SpiritCall::Summon, guardian);
}

// False when the server hasn't told the places yet.
static bool Fill(const List<Ref<ListItem_SinSuQuick>>& rows, bool areTargets) {
    constexpr int Places = decltype(SP_SinSu_QuickSlot::iQuickSinsuList)::Count();
    const List<int>& slots = Game().listSinSu_QuickSlot;
    // Only a list with exactly as many places as the packet holds is shown. Otherwise no cell is
    // touched and the callers close their panel.
    if (slots.Count() != Places) return false;
    for (int i = 0; i < rows.Count() && i < Places; ++i) rows[i]->Show(i, slots[i], areTargets);
    return true;
}

void ListItem_SinSuQuick::Show(int place, int guardian, bool isTarget) {
    Arr = place;
    SinSuID = guardian;
    ShowPart(Image_Selected, isTarget);
    ShowPart(SinSuIcon, guardian != 0);
    ShowPart(Image_SinSuBg, guardian == 0);
    if (guardian != 0) SinSuIcon->SetIcon(guardian);
    // The test for 0 keeps the light off empty places whatever InUse gives while no guardian is
    // called.
    SetTrail(guardian != 0 && guardian == Spirits::Guardians().InUse());
}
void ListItem_SinSuQuick::SetTrail(bool bOn) {
    ShowPart(TrailObj, bOn);
}
void ListItem_SinSuQuick::ClickIcon() {
    // Under a QuickRegistCon an empty place is a valid target, so SinSuID doesn't matter there.
    // Elsewhere a click on an empty place does nothing.
    if (const auto panel = Object().GetComponentInParent<QuickRegistCon>())
        panel->QuickRegist(Arr);
    else if (SinSuID != 0)
        CallGuardian(SinSuID);
}

// Registered once at program start, when there may be no windows yet; hence each pointer is tested
// anew whenever the news comes.
static const bool olderSlotsFollow = News::Hears(Refresh::Guardians, [] {
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    const Ref<SinSuUIContainer> window = older ? older->SinSuUIContainer_ : nullptr;
    if (window && IsShown(window->QuickRegistCon_)) window->QuickRegistCon_->Open();
    if (older && IsShown(older->SinSuQuickUIContainer_)) older->SinSuQuickUIContainer_->Open();
});

// --- Putting guardians there

int QuickRegistCon::iClickedSinSuID() const {
    // The panel must lie below a SinSuUIContainer in the scene, as the result of the search is
    // used directly.
    return Object().GetComponentInParent<SinSuUIContainer>()->iClickedSinSuID;
}
void QuickRegistCon::Open() {
    // This doesn't make the panel visible; the caller does so first, and Open hides it again if no
    // known guardian is chosen or the places haven't come yet.
    if (!Spirits::Guardians().Find(iClickedSinSuID()) || !Fill(ListItem_SinSuQuick, true)) Close();
}
void QuickRegistCon::QuickRegist(int arr) {
    Game().networkMain->SinSu_QuickSlot(SpiritPlace::Put, arr, iClickedSinSuID());
}
void QuickRegistCon::ClickInit() {
    Game().networkMain->SinSu_QuickSlot(SpiritPlace::EmptyAll, 0, 0);
}

// --- Calling guardians

void SinSuQuickUIContainer::Open() {
    if (!Fill(ListItem_SinSuQuick, false)) Close();
}
void SinSuQuickUIContainer::Close() {
    UICon::GoOutOfView(Object());
}
void SinSuQuickUIContainer::ClickManage() {
    Game().PlayUIManager_->SinSuUIOpen();
}
void SinSuQuickUIContainer::ClickSummonOff() {
    Game().networkMain->SinSu_Summon(SpiritCall::Release);
}

/*
 * Looks up on each call which of the two lists is open, and closes it or tests an object against
 * it; no state is kept here. A press is first resolved to the topmost object under it, and that
 * object's ancestors then decide whether a list or its bar was hit.
 */
#include "ui/framework/MoneyLists.h"

#include "engine/ui/Button.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/screen/MainUIContainer.h"
#include "ui/shops/UICon_AllGoods.h"

// The list below the left bar is a window, the other one a part of the main screen. Null while they are closed.
static Ref<UICon_AllGoods> LeftList() {
    const auto list = UIManager::instance->Find<UICon_AllGoods>(enum_UICon::UICon_AllGoods);
    return IsShown(list) ? list : nullptr;
}
static Ref<BaseScreenUI> ScreenWithRightList() {
    const Ref<BaseScreenUI> screen = UIManager::instance->BaseScreenUI_;
    return screen && IsShown(screen->objETCGoldCon) ? screen : nullptr;
}

// Whether the press hits the button that shows the amount.
static bool HitsBar(const Ref<SceneObject>& pressed, const Ref<Text>& amount) {
    // A press on an icon or text inside the button counts as well. The amount must lie under that
    // same button, or any button would match.
    const Ref<Button> button = pressed ? pressed->GetComponentInParent<Button>() : nullptr;
    return button && amount && amount->Object().IsChildOf(button->Object());
}
static bool HitsLeftBar(const Ref<SceneObject>& pressed) {
    const Ref<BaseScreenUI> screen = UIManager::instance->BaseScreenUI_;
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    const Ref<MainUIContainer> olderScreen = older ? older->MainUIContainer_ : nullptr;
    return (screen && HitsBar(pressed, screen->Text_LeftCoin)) ||
           (olderScreen && HitsBar(pressed, olderScreen->Text_Cash));
}

void MoneyLists::Close() {
    if (!UIManager::instance) return;
    if (const auto left = LeftList()) left->Close();
    if (const auto screen = ScreenWithRightList()) screen->ShowobjETCGoldCon(false);
}
void MoneyLists::CloseUnlessHit(Vector2 point) {
    const auto left = LeftList();
    const auto screen = ScreenWithRightList();
    if (!left && !screen) return;
    // Found before anything closes, so that both lists are judged by the same object.
    const Ref<SceneObject> pressed = Pointer::TopUnder(point);
    const auto hits = [&](const SceneObject& list) { return pressed && pressed->IsChildOf(list); };
    // The bar's own button also closes the list. If it were closed here already, that button would
    // find it closed and open it again.
    if (left && !hits(left->Object()) && !HitsLeftBar(pressed)) left->Close();
    if (screen && !hits(*screen->objETCGoldCon) && !HitsBar(pressed, screen->Text_RightCoin))
        screen->ShowobjETCGoldCon(false);
}
bool MoneyLists::Contain(const SceneObject& part) {
    const auto left = LeftList();
    const auto screen = ScreenWithRightList();
    return (left && part.IsChildOf(left->Object())) || (screen && part.IsChildOf(*screen->objETCGoldCon));
}

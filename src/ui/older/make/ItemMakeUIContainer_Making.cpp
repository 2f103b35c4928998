// Making items: the bar that fills first, and the server's answer.
#include "ui/older/make/ItemMakeUIContainer.h"

#include "engine/Clock.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/hud/FadeInOutManager.h"
#include "ui/make/MadeItems.h"
#include "ui/make/Recipes.h"
#include "ui/older/make/ItemMakeParts.h"
#include "ui/older/make/OlderRecipes.h"

// Undoes all that StartBar and SetMakingBg set up. It is used when the player calls the making
// off, when the result is shown and when the request ends without an answer, so it must also work
// when the bar has already been reset.
void ItemMakeUIContainer::StopBar() {
    fFillAmount.reset();
    bTest = false;
    Slider_Progress->SetSilently(0);
    ShowPart(Image_Handle, false);
    ShowPart(MakeEffObj, false);
    SetMakingBg(false);
    Text_MakeTry->SetText(Words("ItemMakeUIContainer.ClickMakeTry.498.33"));
}
// While an item is made, only the bar and its button can be touched.
void ItemMakeUIContainer::SetMakingBg(bool on) {
    ShowPart(ItemMakingCon, on);
    ShowPart(MakeItemSliderCon, on);
    const Ref<SceneObject>& parent = on ? ItemMakingCon : RightCon;
    MakeItemSliderCon->SetParent(parent, Keep::Local);
    BtnContainer->SetParent(parent, Keep::Local);
    if (on) return;
    // Back in RightCon, the bar must come before all its siblings and the buttons after them; the
    // change of parent alone doesn't say where among them they go.
    MakeItemSliderCon->SetAsFirstSibling();
    BtnContainer->SetAsLastSibling();
}

// Why the chosen item can't be made. A text; empty when it can.
std::string ItemMakeUIContainer::WhyNotMake() const {
    // The older row only leads to the newer recipe by its index; the check itself is made on the
    // newer one.
    const _TextData_ItemMakeInfo* chosen = Recipe(TargetItemIDX);
    const Recipes::Recipe* recipe = chosen ? Recipes::Find(chosen->iItemMake_Index) : nullptr;
    return recipe ? Recipes::WhyNot(*recipe) : "";
}
void ItemMakeUIContainer::ClickMakeTry() {
    // One button begins and calls off, so this test comes first. The request goes out only in
    // BarReached, so the server needn't be told.
    if (bMakeTryBar()) { // calls it off
        StopBar();
        return ShowNeeds();
    }
    const std::string whyNot = WhyNotMake();
    if (!whyNot.empty()) return GameScreen::Toast(whyNot);
    const _TextData_ItemMakeInfo* chosen = Recipe(TargetItemIDX);
    Dialogs::Pay(chosen ? chosen->PriceOf(MakeCnt) : 0, enum_CostType::Coin, {this, &ItemMakeUIContainer::StartBar});
}
void ItemMakeUIContainer::StartBar() {
    fFillAmount = 0;
    Slider_Progress->SetSilently(0);
    Text_MakeTry->SetText(Words("ItemMakeUIContainer.ClickMakeTry.511.33"));
    ShowPart(MakeEffObj, true);
    ShowPart(Image_Handle, true);
    SetMakingBg(true);
}
void ItemMakeUIContainer::TestMaking() {
    StartBar();
    bTest = true;
}
void ItemMakeUIContainer::Step() {
    constexpr float fFillTime = 3; // seconds
    if (!bMakeTryBar()) return;
    // Tested before adding, so the full bar is drawn for one frame before the request goes out. A
    // frame of 0.03 seconds adds 0.01, so about 100 such frames fill it.
    if (*fFillAmount >= 1) return BarReached();
    *fFillAmount += Clock::FrameTime() / fFillTime;
    Slider_Progress->SetSilently(*fFillAmount);
}
void ItemMakeUIContainer::BarReached() {
    ShowPart(MakeEffObj, false);
    SetMakingBg(false);
    // Must be emptied here, or Step would come back on the next frame and ask the server again.
    fFillAmount.reset();
    constexpr int TestItem = 1012; // any item will do
    if (bTest) return ItemMakeNetworkResult(TestItem, 1, 1);
    // Kept by value for the answer, which comes later, when TargetItemIDX may be another item.
    const int item = TargetItemIDX;
    const _TextData_ItemMakeInfo* recipe = Recipe(item);
    if (!recipe) return;
    MadeItems::ShowIn(*this, [this, item](int, int success, int fail, int perfect) {
        // Perfect items count as successes: 3 successes, 1 failure and 1 perfect item are shown as
        // 5 tries, of which 4 succeeded.
        ItemMakeNetworkResult(item, success + fail + perfect, success + perfect);
    });
    Requests::Ask(
        *this,
        [this, recipe] {
            Game().networkMain->ItemMake(recipe->iItemMake_Index, MakeCnt, recipe->dicItem_Material.Keys());
        },
        [this](RequestEnd how) {
            // After an answer, ItemMakeNetworkResult does this instead.
            if (how != RequestEnd::Answered) StopBar();
        });
}

void ItemMakeUIContainer::ItemMakeNetworkResult(int idx, int cnt, int sucCnt) {
    ShowPart(ItemMakeResultContainer, true);
    ItemMakeResultContainer->Open(idx, cnt, sucCnt);
    // The bar itself is already empty after BarReached; this puts back the handle and the button's
    // text, and clears bTest.
    StopBar();
    ShowNeeds(); // behind the result the player sees which materials are left
    if (Game().FadeInOutManager_) Game().FadeInOutManager_->StartFadeIn(0.75f, Color::White);
}

void ItemMakeUIContainer::UIReset() {
    // Saved first, because drawing the list anew clears TargetItemIDX.
    const int made = TargetItemIDX;
    SetMakeItemList(); // draws the list anew, with no item chosen
    ClickMakeItem(made);
}

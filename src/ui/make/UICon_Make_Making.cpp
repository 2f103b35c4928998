// The part of UICon_Make that makes the items. First a gauge runs, then the request is sent. The answer is shown by an
// effect for a moment, and then in a dialog.
#include "engine/Preferences.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Tween.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/growth/OutcomeLook.h"
#include "ui/make/MadeItems.h"
#include "ui/make/Recipes.h"
#include "ui/make/UICon_Make.h"

// --- How many

void UICon_Make::ValueUpdate(int times) {
    // The number is taken as it comes: Min, Minus and Plus keep it within range before they call
    // this.
    iMakeCount = times;
    // ShowRecipe writes the price for the new number into iSaveGoobs and judges the buttons again.
    // It uses the recipe without a check for null, so it must not run while iMakeIndex is 0.
    if (iMakeIndex != 0) ShowRecipe();
}
void UICon_Make::Min() {
    if (iMakeCount != 1) ValueUpdate(1);
}
void UICon_Make::Minus() {
    if (iMakeCount <= 1) return ToastWords("UI.ITEM_MAKE.MAKE_COUNT_MIN_ERROR");
    ValueUpdate(iMakeCount - 1);
}
void UICon_Make::Plus(int iPlus) {
    const Recipe* recipe = Recipes::Find(iMakeIndex);
    if (!recipe) return;
    if (!Recipes::HasLevel(*recipe)) return ToastWords("UI.LEVELUP_EVENT.ERROR.LACK_LEVEL");
    const int before = iMakeCount, most = GetMaxCreateCount(*recipe);
    // The number can also lie above the most, and then it is lowered after the message: with 9
    // chosen, 8 possible and iPlus 10, min(19, 8) gives 8. With exactly 8 chosen, only the message
    // appears.
    if (before >= most) ToastWords("UI.ITEM_MAKE.MAKE_COUNT_MAX_ERROR");
    if (before != most) ValueUpdate(std::min(before + iPlus, most)); // fewer, if the materials were used elsewhere
    // ValueUpdate has already renewed iSaveGoobs, so this compares the money with the price of the
    // raised number. It is only a warning: the number stays, and Before refuses the order.
    if (Game().money < iSaveGoobs) ToastShortage(enum_CostType::Coin, iSaveGoobs, "SYSTEM.ERROR.BuyError_2");
}
int UICon_Make::GetMaxCreateCount(const Recipe& recipe) const {
    // iMakeMaxCount belongs to the recipe that ShowLimits saw last, so that must have run for this
    // recipe first.
    int most = std::min(iMakeMaxCount, Recipes::Left(recipe));
    for (int slot = 0; slot < TempMaterialList.Count(); ++slot) {
        // The chosen material has to be one of those that the recipe names for this slot, since it
        // is the key for the number needed. ClickListItem, PickOwned and MaterialChange keep to
        // that.
        const int material = TempMaterialList[slot].Item, number = recipe.dic_MakeItemList[slot][material];
        // Locked materials count here: the player can still unlock them. Making needs them unlocked.
        most = std::min(most, Recipes::EnoughFor(Recipes::Needed(material, number), Recipes::Locked::Counted));
    }
    // Materials for no item at all still give 1, so that the number never drops to 0. A result of
    // 1 therefore doesn't mean that the recipe can be made; WhyNot decides that.
    return std::max(most, 1);
}

bool UICon_Make::MaterialItem_InvenCntCheck(const Recipe& recipe) const {
    for (int slot = 0; slot < TempMaterialList.Count(); ++slot) {
        const int material = TempMaterialList[slot].Item, number = recipe.dic_MakeItemList[slot][material];
        if (!Recipes::Holds(Recipes::Needed(material, number), iMakeCount)) return false;
    }
    return true;
}
bool UICon_Make::IsTooHeavy(const Recipe& recipe) const {
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(recipe.iMakeItem_SuccessIndex);
    // The weight of the whole order, as if each try succeeded. The materials that will be used up
    // are not subtracted.
    const auto added = static_cast<float>(ItemRules::WeightOf(item, iMakeCount));
    // A weight that exactly reaches the bound is still accepted.
    return DEFINE::WeightLimit / 100 * static_cast<float>(Game().inventoryLimitWeight) <
           added + static_cast<float>(Game().GetInvenTotalWeight());
}

// --- Making

static constexpr float GaugeStep = 100, GaugeFull = 500; // the gauge moves in steps

void UICon_Make::Before() {
    const Recipe* recipe = Recipes::Find(iMakeIndex);
    if (!recipe) return;
    // Checked again at the press, because the bag or the money may have changed since ShowButtons
    // last judged the button.
    if (const std::string why = WhyNot(*recipe); !why.empty()) return GameScreen::Toast(why);
    Dialogs::Pay(iSaveGoobs, enum_CostType::Coin, {this, &UICon_Make::Begin});
}
void UICon_Make::Begin() {
    // The other window gets the whole order as arguments, so nothing below is set or shown in that
    // case.
    if (ShowsWork()) return UIManager::instance->Confirm_MakeGage(iMakeIndex, iMakeCount, ChosenItems(), makeType);
    // The order is copied, so that SendMake asks for what was chosen at the start, even if the
    // choice changes while the gauge runs.
    _iDelayMakeIndex = iMakeIndex;
    _iDealyMakeCnt = iMakeCount;
    materialsInWork = ChosenItems();
    ShowPart(_MakeDelayLock, true);
    ShowPart(_MakeDelayCon, true);
    ShowPart(Btn_Before, false);
    // Back to the start, or a second gauge would begin where the last one stopped.
    for (const auto& part : {_MakeProgressMask, _MakeProgressGlow}) part->SetAnchoredPosition({});
    ProgressFunc(GaugeStep);
    Game().SoundEffect("Sound_UI_Repair");
    ShowPart(_MakeReadyEff, true);
}
void UICon_Make::ProgressFunc(float fProgress) {
    constexpr float Nearly = GaugeFull - GaugeStep, Length = 0.6f;
    // In a hidden window no further step begins, so the gauge doesn't get as far as the request.
    if (!Object().ActiveInHierarchy()) return;
    // Comparing floats for equality works here, because the steps are whole hundreds: 100, 200,
    // 300, 400, 500. The effect comes with the move to 400.
    if (fProgress == Nearly) ShowPart(_MakeReadyEnergyEff, true);
    Tween::MoveXTo(_MakeProgressMask, fProgress, Length).With(Ease::Linear);
    // Only the glow's move carries the call for what follows; if the mask had one too, each step
    // would start two more. After the move to 500, next is 600, which is past GaugeFull, and the
    // request is sent.
    Tween::MoveXTo(_MakeProgressGlow, fProgress, Length).With(Ease::Linear).OnEnd([this, next = fProgress + GaugeStep] {
        if (next <= GaugeFull)
            ProgressFunc(next);
        else
            SendMake();
    });
}
void UICon_Make::SendMake() {
    // The receiver is named before the request goes out, so that it is ready when the answer
    // comes.
    MadeItems::ShowIn(*this, {this, &UICon_Make::ItemMakeResultProcess});
    Requests::Ask(
        *this, [this] { Game().networkMain->ItemMake(_iDelayMakeIndex, _iDealyMakeCnt, materialsInWork); },
        [this](RequestEnd how) {
            // An answer leads to ItemMakeResultProcess, which ends the gauge in its own time.
            // Without one, nothing else would take away the cover.
            if (how != RequestEnd::Answered) EndGauge();
        });
}
// Hides the gauge with its buttons and effects. The cover stays until the player has seen the result.
void UICon_Make::StopGauge() {
    Tween::KillOf(_MakeProgressMask);
    Tween::KillOf(_MakeProgressGlow);
    for (const auto& part : {_MakeDelayCon, _MakeReadyEff, _MakeReadyEnergyEff}) ShowPart(part, false);
}
// Undoes what Begin did to the window. It serves a cancelled gauge, a request without an answer,
// and the end of the result's effects.
void UICon_Make::EndGauge() {
    StopGauge();
    ShowPart(_MakeDelayLock, false);
    ShowPart(Btn_Before, true);
}
static constexpr const char* workKey = "UICon_Make_ShowsWork";
bool UICon_Make::ShowsWork() {
    return Preferences().GetInt(workKey) == 1;
}
void UICon_Make::ClickShow() {
    // The bool is stored as 0 or 1, which is what ShowsWork compares with. A gauge that is already
    // running stays where it is; the next Begin reads the new setting.
    Preferences().SetInt(workKey, !ShowsWork());
    ShowPart(Show_CheckMark, ShowsWork());
}
void UICon_Make::ClickMakeCancel() {
    // The request is sent only when the gauge is over or skipped, so the server need not hear of a
    // cancelled one.
    EndGauge();
}
void UICon_Make::DelayEndCall() {
    StopGauge(); // otherwise the request would be sent twice
    SendMake();
}

// --- The answer

void UICon_Make::HideResults() {
    for (const auto& effect : {_MakeHuseSuccessEff, _MakeBackEff, _MakeSuccessEff, _MakeFailEff})
        ShowPart(effect, false);
}
void UICon_Make::ItemMakeResultProcess(int index, int success, int fail, int perfect) {
    // A routine still waiting from the order before would otherwise hide the new effects too
    // early.
    Stop(_ItemMakeResultCo);
    StopGauge();
    // One effect speaks for the whole order, and the best outcome wins: perfect 1, success 3, fail
    // 2 shows the first two effects only; 0, 3, 2 shows success; 0, 0, 2 shows failure. If all are
    // 0, there is neither effect nor sound, but the dialog still follows.
    ShowPart(_MakeHuseSuccessEff, perfect > 0);
    ShowPart(_MakeBackEff, perfect > 0);
    ShowPart(_MakeSuccessEff, perfect == 0 && success > 0);
    ShowPart(_MakeFailEff, perfect == 0 && success == 0 && fail > 0);
    if (success + fail + perfect > 0) OutcomeLook::SoundOfMaking(perfect + success > 0);
    // Kept as a function with its own copies of the numbers, since the dialog opens only after
    // this method has returned.
    unseenResult = [=] { UIManager::instance->Confirm_MakeResult(index, success, fail, perfect); };
    Start(_ItemMakeResultCo, ItemMakeResultCo());
}
Routine UICon_Make::ItemMakeResultCo() {
    // The effect is seen for a second, still under the cover. Only then do the button and the
    // dialog come.
    co_await Seconds(1);
    HideResults();
    EndGauge();
    ShowResult();
}
void UICon_Make::ShowResult() {
    // The member is emptied before the call, so the same result can't be shown a second time, not
    // even if the dialog leads back here.
    if (const auto show = std::exchange(unseenResult, nullptr)) show();
}

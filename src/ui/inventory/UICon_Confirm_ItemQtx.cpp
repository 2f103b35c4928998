/*
 * Asks for a number with a slider and hands it to the strategy object that the opener passed. Both
 * filling overloads of Open store the strategy and set the icon, then Ask writes the texts and the
 * range and fires the slider's change event, which writes count, weight, money and skill
 * experience. The other buttons for the number only move the slider, so the number has one source.
 * Confirming passes it on and leaves the window open.
 */
#include "ui/inventory/UICon_Confirm_ItemQtx.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/rules/PotionRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/ScrapYield.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/Slider_Animation.h"
#include "ui/inventory/AskedPieces.h"
#include "ui/inventory/ItemQuantities.h"
#include "ui/inventory/WeightGauge.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UICon_Confirm_ItemQtx, DialogWindow,
          FIELDS(Text_Title, Text_ItemName, Text_ItemGrade, Text_CurValue, Text_Weight, Text_Money, Text_Button,
                 Text_SkillBookExp, Text_WithOthers, image_Weight, image_Money, _btn_Probabilty, Button_Yes,
                 _slider_Animation, _ItemIcon_New, IsUseMoney),
          ACTIONS(ClickPlus, ClickPlus_Fix, ClickMax, ClickConfirm, Click_Probabilty, Close))

void UICon_Confirm_ItemQtx::Created() {
    _slider = _slider_Animation->slider;
    _slider_Animation->ChooseNumber(this, &UICon_Confirm_ItemQtx::Event_SliderValueChanged);
}

// The fraction is dropped: a slider at 4.8 counts as 4, both in the texts and in the answer.
int UICon_Confirm_ItemQtx::Count() const {
    return TruncateToInt<int>(_slider->Value());
}

// --- Opening

void UICon_Confirm_ItemQtx::Open() {
    UICon::Open();
    Object().SetAsLastSibling();
}

void UICon_Confirm_ItemQtx::Open(const std::shared_ptr<Interface_UICon_Confirm_Qtx>& interface_UICon_Confirm_Qtx,
                                 const std::shared_ptr<ItemLiveData_New>& itemLiveData_New, const Question& question) {
    if (!itemLiveData_New) return; // the item was used up or sold meanwhile
    Open();
    // Stored before Ask, whose last step fires the change event, and that asks the strategy for
    // weight and money.
    _interface_UICon_Confirm_Qtx = interface_UICon_Confirm_Qtx;
    _ItemIcon_New->SetItemIcon(itemLiveData_New);
    // SkillExpEach reads the table row of the icon, so the icon has to be set first.
    skillExpEach = question.ShowsYield ? SkillExpEach() : 0;
    ShowPart(_btn_Probabilty, ItemLiveData_New::CheckCanScrap(itemLiveData_New, false));
    Ask(question, itemLiveData_New->reinforcement,
        interface_UICon_Confirm_Qtx->UICon_Confirm_ItemQtx_GetRealMaxNumber());
}

void UICon_Confirm_ItemQtx::Open(const std::shared_ptr<Interface_UICon_Confirm_Qtx>& interface_UICon_Confirm_Qtx,
                                 int NpcShopIndex, const Question& question) {
    const auto* goods = TextDataHolder::GetTextData_NPCShopInfo().Find(NpcShopIndex);
    const int most = interface_UICon_Confirm_Qtx->UICon_Confirm_ItemQtx_GetRealMaxNumber();
    // Checked before the window is shown. Close also takes away a dialog that still stands open
    // with an earlier question. Only a negative maximum ends here; 0 goes on.
    if (!goods || most < 0) return Close();
    Open();
    _interface_UICon_Confirm_Qtx = interface_UICon_Confirm_Qtx;
    _ItemIcon_New->SetItemIcon(goods->iNPCShop_ItemIndex, goods->bNPCShop_ItemBoundType);
    skillExpEach = 0; // skill books are bought to be read, not to be taken apart
    ShowPart(_btn_Probabilty, false);
    Ask(question, 0, most);
}

int UICon_Confirm_ItemQtx::SkillExpEach() const {
    const auto* row = _ItemIcon_New->itemInfo;
    if (!row || row->iItem_DetailType != ToInt(ItemDetailType::Skill_Book)) return 0;
    List<ScrapYield> yields = TextDataHolder::GetTextData_ItemDisassembleInfo().YieldOf(*row);
    // The pointer leads into the local list, so only the count may leave this method.
    const auto* training = yields.Find([](const ScrapYield& yield) { return yield.Item == ScrapYield::Training; });
    return training ? training->Count : 0;
}

void UICon_Confirm_ItemQtx::Ask(const Question& question, int step, int most) {
    Text_Title->SetText(question.Title);
    Text_Button->SetText(question.ButtonName.empty() ? question.Title : question.ButtonName);
    SetLit(Button_Yes, true, question.Destroys ? ButtonPicture::Red : ButtonPicture::Golden);
    if (const auto* row = _ItemIcon_New->itemInfo) {
        const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
        AskedPieces(row).ShowName(Text_ItemName, items.GetItemName(row->iItem_Index, _ItemIcon_New->boundType, step));
        const std::string later = WhyNotAutomatic(*row);
        Text_ItemGrade->SetText(items.GetItemRank(row->iItem_Index) + (later.empty() ? "" : BetweenFacts + later));
    }
    ShowPart(Text_SkillBookExp, skillExpEach > 0);
    const auto value = static_cast<float>(question.StartValue);
    // The value is parked at 0 while the range changes, and both writes are silent, so the handler
    // doesn't see the new range with the old number. The event is then fired by hand, which
    // refreshes the texts even if the start value equals the number of the last question.
    _slider->SetSilently(0);
    _slider->SetRange(static_cast<float>(question.MinValue), static_cast<float>(most));
    _slider->SetSilently(value);
    _slider->OnChanged.Fire(value);
}

// --- What the number means

void UICon_Confirm_ItemQtx::Event_SliderValueChanged(float) {
    ShowMoney();
    ShowWeight();
    AskedPieces(_ItemIcon_New->itemInfo).ShowCount(Text_CurValue, Count());
    if (skillExpEach == 0) return;
    Text_SkillBookExp->SetText(
        Count() < 1 ? GameMain::GetAutoTranslate("UICon_Confirm_ItemQtx.Event_SliderValueChanged.326.42")
                    : GameMain::GetAutoTranslate("UICon_Confirm_ItemQtx.Event_SliderValueChanged.324.42") +
                          ExpText(int64_t{Count()} * skillExpEach));
}

void UICon_Confirm_ItemQtx::ShowWeight() {
    if (!_interface_UICon_Confirm_Qtx) return;
    ::ShowWeight(Text_Weight, image_Weight, _interface_UICon_Confirm_Qtx->UICon_Confirm_ItemQtx_GetWeight(Count()));
}

void UICon_Confirm_ItemQtx::ShowMoney() {
    const auto strategy = _interface_UICon_Confirm_Qtx;
    // An empty text means that there is no sum to show. It clears the label and hides the picture,
    // whatever IsUseMoney says.
    const std::string money = strategy ? strategy->UICon_Confirm_ItemQtx_GetMoneyText(Count()) : "";
    Text_Money->SetText(money);
    ShowPart(image_Money, IsUseMoney && !money.empty());
    ShowPart(Text_WithOthers, strategy && strategy->CountsOthers());
    // A text that isn't empty can only have come from a strategy, so the pointer needs no check of
    // its own here.
    if (!money.empty()) image_Money->SetSprite(strategy->UICon_Confirm_ItemQtx_GetMoneySprite());
}

// --- Presses

void UICon_Confirm_ItemQtx::ClickPlus(int Num) {
    _slider_Animation->AddValue(static_cast<float>(Num));
}
void UICon_Confirm_ItemQtx::ClickPlus_Fix(int Num) {
    // With Num 5 a count of 7 leaves the remainder 2 and adds 3, which makes 10. From 10 it adds a
    // whole 5 and makes 15. Num must not be 0, since the remainder divides by it.
    ClickPlus(Num - Count() % Num);
}
void UICon_Confirm_ItemQtx::ClickMax() {
    const auto strategy = _interface_UICon_Confirm_Qtx;
    int target = strategy ? strategy->UICon_Confirm_ItemQtx_GetMaxButtonValue() : 0;
    // A negative target ends the question. Without a strategy the target is 0, so the pointer is
    // valid in this branch, and the local copy keeps the strategy alive even if closing clears the
    // member.
    if (target < 0) {
        Close();
        return strategy->UICon_Confirm_ItemQtx_Cancle();
    }
    // If the strategy names 30 and the slider ends at 80, a press at 12 goes to 30, and a press at
    // 30 or more goes to 80.
    if (Count() >= target) target = TruncateToInt<int>(_slider->Max());
    _slider_Animation->SetValue(static_cast<float>(target));
}
void UICon_Confirm_ItemQtx::ClickConfirm() {
    const auto strategy = _interface_UICon_Confirm_Qtx; // a copy: the answer may open the dialog for another action
    if (strategy) strategy->UICon_Confirm_ItemQtx_Result(Count());
}
void UICon_Confirm_ItemQtx::Click_Probabilty() {
    if (const auto* row = _ItemIcon_New->itemInfo) UIManager::instance->Confirm_ScrapAttainItem(*row);
}

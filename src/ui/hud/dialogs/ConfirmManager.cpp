/*
 * Fills one shared dialog for many kinds of question: yes or no, an entry, a check box, a price, a
 * tax bill, clan settings and sums from the clan's money. Each SetConfirm method first calls
 * Begin, which resets the shared parts, shows one panel and stores the answers, and then fills its
 * own panel. Notes and the caption of the cancel button have to be set after that, because Begin
 * resets them. Entries are read when the player confirms, not when the dialog opens. A price is
 * paid before the caller's delegate hears of the consent, unless it is marked as paid later.
 */
#include "ui/hud/dialogs/ConfirmManager.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Control.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/MarketPrices.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Launch.h"
#include "ui/framework/TypedNumber.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/older/PlayUIManager.h"

// clang-format off
COMPONENT(ConfirmManager, Component,
    FIELDS(Text_Title, Text_Content, Text_Confirm, Text_Cancel, CelebrateEff, Button_Cancel, Button_Confirm,
        Text_CostNote, Text_InputNote, InputContainer, Text_InputContent, CostContainer, CostContainer2,
        CheckBoxContainer, TaxBillContainer, CostInputContainer, MonpaMethodContainer, FreeCheckmark, ApplyCheckmark,
        RecruitCheckmark, NoRecruitCheckmark, Text_CostT, Text_CostCoin, Text_MyCoinT, Text_MyCoin, Text_HeldNote, Image_CostIcon, Image_MyCostIcon,
        Text_CostContent, Text_CostT2, Text_CostCoin2, Image_CostIcon2, Checkmark, Text_Content_Check, Text_Regist,
        Text_Receive, Text_BagicTaxT, Text_BagicTax, Text_CastleTaxT, Text_CastleTax, Image_CastleTax, Input_Dia,
        Input_Coin, Text_Dia, Text_Coin),
    ACTIONS(ClickConfirm, ClickCancel, Close, LimitCheck, ClickCheckBox, ClickMunpaFreeJoin, ClickMunpaRecruit))
// clang-format on

namespace {
// The number in the field; 0 if the field is empty or the number is negative.
int Typed(const Ref<InputField>& field) {
    // The bounds keep the number within what an int can hold before the cast, so a very long entry
    // can't turn into some other number.
    return static_cast<int>(PossibleNumber(TypedNumber(field->GetText(), 0), 0, INT32_MAX));
}
enum_CostType MoneyFor(const OlderPrice& price) { // Null for items and Dangun
    switch (price.Kind) {
    case CostType::Coin: return enum_CostType::Coin;
    // Diamonds are looked up in two ways: a price that takes only bought ones is compared with
    // Gold, any other with TotalDia.
    case CostType::Dia: return price.OnlyBoughtDiamonds ? enum_CostType::Gold : enum_CostType::TotalDia;
    case CostType::Mileage: return enum_CostType::Mileage;
    default: return enum_CostType::Null;
    }
}
int64_t HeldFor(const OlderPrice& price) {
    // An amount given by the caller goes first, even if it is 0, because the test is whether it is
    // set. The marks and Dangun need their own cases below, since MoneyFor gives Null for them.
    if (price.myCoin) return *price.myCoin;
    switch (price.Kind) {
    case CostType::MarkOfHonor: return Game().GetMainItemInvenCnt_AmountItem(MainItemIndex::MarkOfHonor);
    case CostType::MarkOfTraining: return Game().GetMainItemInvenCnt_AmountItem(MainItemIndex::MarkOfTraining);
    case CostType::Dangun: return Game().dangun;
    default: return UIManager::instance->GetValueOfPriceType(MoneyFor(price));
    }
}
// An answer that pays this price first.
Delegate_ConfirmReceive Paying(const OlderPrice& price, Delegate_ConfirmReceive dele) {
    // Without a delegate nothing is paid here. With IsPaidLater the delegate comes back unchanged,
    // and paying is left to the caller.
    if (!dele || price.IsPaidLater) return dele;
    // The cost and the currency are copied, because the player answers long after the caller's
    // price may have gone. The delegate is called from within Pay, not straight from the press.
    return OnYes([cost = price.cost, money = MoneyFor(price), dele = std::move(dele)] {
        Dialogs::Pay(cost, money, [dele] { dele(true); });
    });
}
// Turns a delegate into an answer for SetAnswers. It returns true even if the delegate is empty,
// so the dialog closes, unless the delegate has asked the next question meanwhile.
template <typename Dele>
auto Yes(Dele dele) {
    return [dele = std::move(dele)] {
        if (dele) dele(true);
        return true;
    };
}
} // namespace

void ConfirmManager::AllowConfirm(bool isAllowed, const std::string& why) {
    SetUsable(Button_Confirm, isAllowed);
    // An empty reason leaves the one that was set before.
    if (!why.empty()) SetWhyDead(Button_Confirm, why);
}
// Has to run before a dialog sets anything of its own, since it puts the buttons, captions and
// notes back to their usual state. If whenCancelled is left out, cancelling just hides the dialog.
void ConfirmManager::Begin(const std::string& title, const Ref<SceneObject>& panel, Answer whenConfirmed,
                           std::function<void()> whenCancelled) {
    CelebrateEff->SetActive(false);
    Text_Title->SetText(title);
    AllowConfirm(true, Words("ConfirmManager.Begin.1.1")); // what a press says if the button can't be used later on
    Button_Cancel->SetActive(true);
    Text_Confirm->SetText(Words("ConfirmManager.SetConfirm.180.133"));
    NameCancel(Words("UI.ConFirm.Cancel"));
    AddCostNote("");
    AddInputNote("");
    AddHeldNote("");
    // Exactly the panel that was passed stays visible. The text and the input field are
    // components, so their objects stand in the list.
    for (const Ref<SceneObject>& each :
         {Ref<SceneObject>(&Text_Content->Object()), Ref<SceneObject>(&InputContainer->Object()), CostContainer,
          CostContainer2, CheckBoxContainer, TaxBillContainer, CostInputContainer, MonpaMethodContainer})
        each->SetActive(each == panel);
    // The question above the input field is an object of its own and has to follow the field.
    Text_InputContent->Object().SetActive(panel == Ref<SceneObject>(&InputContainer->Object()));
    // If an answer of the previous question has led here, this raises the count by which
    // ClickConfirm and ClickCancel notice that the dialog must stay open.
    SetAnswers(std::move(whenConfirmed), std::move(whenCancelled));
}

// --- Questions and entries

void ConfirmManager::SetConfirm(enum_BtnType btnType, const std::string& content, Delegate_ConfirmReceive dele,
                                const std::string& title, const std::string& confirmBtn, bool bCelebrate) {
    // Both answers reach the same delegate, with true or false. The other dialogs here don't tell
    // their callers of a cancel.
    Begin(UsualText(title, "ConfirmManager.SetConfirm.180.87"), &Text_Content->Object(), Yes(dele), [dele] {
        if (dele) dele(false);
    });
    // This also decides what Close does, as HasCancel looks at this button: with a single button,
    // closing counts as a yes.
    Button_Cancel->SetActive(btnType == enum_BtnType::TwoBtn);
    Text_Confirm->SetText(UsualText(confirmBtn, "ConfirmManager.SetConfirm.180.133"));
    CelebrateEff->SetActive(bCelebrate);
    // A bar in the content starts a new line: "Leave?|You lose 5" is shown in two lines.
    Text_Content->SetText(ReplaceAll(content, "|", "\n"));
}

void ConfirmManager::ShowInput(const std::string& content, const std::string& placeholder, bool isNumber) {
    Text_InputContent->SetText(content);
    // LimitCheck looks at this kind, too. It leaves a standard entry alone, so a limit from an
    // earlier question can't cut a text.
    InputContainer->ContentKind = isNumber ? InputField::Kind::WholeNumber : InputField::Kind::Standard;
    InputContainer->Grouped = isNumber;
    InputContainer->SetSilently("");
    InputContainer->Placeholder->SetText(placeholder);
}
void ConfirmManager::SetConfirm_Input(enum_BtnType btnType, const std::string& content,
                                      Delegate_ConfirmReceive_Input dele, const std::string& title,
                                      const std::string& Placeholder) {
    Begin(UsualText(title, "ConfirmManager.SetConfirm_Input.250.99"), &InputContainer->Object(), [this, dele] {
        // The text is passed on as it stands, even if it is empty.
        if (dele) dele(InputContainer->GetText());
        return true;
    });
    Button_Cancel->SetActive(btnType == enum_BtnType::TwoBtn);
    ShowInput(content, UsualText(Placeholder, "ConfirmManager.SetConfirm_Input.250.120"), false);
}
void ConfirmManager::SetConfirm_Input2(const std::string& content, Delegate_ConfirmReceive_Input2 dele,
                                       const std::string& title, int usual, int limit) {
    Begin(UsualText(title, "ConfirmManager.SetConfirm_Input2.267.101"), &InputContainer->Object(), [this, dele, usual] {
        // An empty field means the usual number, which the placeholder shows. With a usual number
        // of 10, nothing typed gives 10, but a typed 0 gives 0.
        if (dele) dele(InputContainer->GetText().empty() ? usual : Typed(InputContainer));
        return true;
    });
    iLimit = limit;
    ShowInput(content, ToText(usual), true);
}
// Puts the limit in place of a greater number and says so. With a limit of 50, an entry of 80
// becomes 50, while 50 itself passes, so checking the new text again changes nothing.
void ConfirmManager::LimitCheck() {
    if (InputContainer->ContentKind != InputField::Kind::WholeNumber || Typed(InputContainer) <= iLimit) return;
    GameScreen::Toast(Words("ConfirmManager.LimitCheck.291.77") + ToText(iLimit) +
                      Words("ConfirmManager.LimitCheck.291.101"));
    InputContainer->SetText(ToText(iLimit));
}

void ConfirmManager::SetConfirm_Check(const std::string& content, Delegate_ConfirmReceive_Check dele,
                                      const std::string& title) {
    Begin(UsualText(title, "ConfirmManager.SetConfirm_Check.211.99"), CheckBoxContainer, [this, dele] {
        // Reads the state at the time of the press, so later clicks on the box count.
        if (dele) dele(isChecked);
        return true;
    });
    // Each question starts without the mark, whatever the last one has left in isChecked.
    Check(false);
    Text_Content_Check->SetText(content);
}
void ConfirmManager::ClickCheckBox() {
    Check(!isChecked);
}
// The one place that changes isChecked, which keeps it in step with the visible mark.
void ConfirmManager::Check(bool on) {
    isChecked = on;
    Checkmark->SetActive(on);
}

// --- Prices

void ConfirmManager::ShowPrice(const Ref<Text>& label, const OlderPrice& price) {
    const int64_t held = HeldFor(price);
    // Holding exactly the price is enough: for a cost of 100, 100 passes and 99 doesn't. The
    // result decides whether the button can be used, and the shortage is the reason it gives. This
    // has to come after Begin, which allows the button again.
    AllowConfirm(PriceLook::ShowPrice(label, price.cost, MoneyFor(price), held >= price.cost),
                 ShortageText("", price.cost, held, "ConfirmManager.Begin.1.1"));
}
void ConfirmManager::SetConfirm_Cost(const OlderPrice& price, Delegate_ConfirmReceive dele, const std::string& title) {
    Begin(UsualText(title, "ConfirmManager.SetConfirm_Cost.330.117"), CostContainer,
          Yes(Paying(price, std::move(dele))));
    Text_MyCoinT->SetText(UsualText(price.strMyCoin, "ConfirmManager.SetConfirm_Cost.330.138"));
    // Uses the same source as the check in ShowPrice, so an amount given by the caller is both
    // shown and compared.
    Text_MyCoin->SetText(PriceLook::HeldText(HeldFor(price), MoneyFor(price)));
    Text_CostT->SetText(price.strCostT);
    for (const Ref<Image>& icon : {Image_CostIcon, Image_MyCostIcon})
        icon->SetSpriteName(PlayUIManager::GetCostIconStr(price.Kind));
    ShowPrice(Text_CostCoin, price);
}
void ConfirmManager::AddCostNote(const std::string& note) {
    Text_CostNote->SetText(note);
}
void ConfirmManager::AddInputNote(const std::string& note) {
    Text_InputNote->SetText(note);
}
void ConfirmManager::AddHeldNote(const std::string& note) {
    // Unlike the other two notes, this one also has its part switched off when it is empty.
    ShowPart(Text_HeldNote, !note.empty());
    Text_HeldNote->SetText(note);
}
void ConfirmManager::SetConfirm_Cost2(const std::string& content, const OlderPrice& price, Delegate_ConfirmReceive dele,
                                      const std::string& title) {
    // Pays and checks like SetConfirm_Cost, but shows a text in place of the amount held.
    Begin(UsualText(title, "ConfirmManager.SetConfirm_Cost2.364.126"), CostContainer2,
          Yes(Paying(price, std::move(dele))));
    Text_CostContent->SetText(ReplaceAll(content, "|", "\n"));
    Text_CostT2->SetText(price.strCostT);
    Image_CostIcon2->SetSpriteName(PlayUIManager::GetCostIconStr(price.Kind));
    ShowPrice(Text_CostCoin2, price);
}

void ConfirmManager::SetConfirm_Tax(const OlderSale& sale, Delegate_ConfirmReceive dele) {
    const bool isWorld = sale.Market == ZoneTab::World;
    // The answer isn't wrapped in Paying: the dialog only shows the sums, and confirming just
    // calls the delegate.
    Begin(Words("ConfirmManager.SetConfirm_Tax.121.27"), TaxBillContainer, Yes(std::move(dele)));
    Text_Regist->SetText(PriceLook::CostText(sale.Price, enum_CostType::TotalDia));
    // The caller has worked out this sum. It isn't derived from the taxes shown below, so the two
    // have to agree beforehand.
    Text_Receive->SetText(MoneyText(sale.Received, enum_CostType::TotalDia));
    Text_BagicTaxT->SetText(Words("ConfirmManager.SetConfirm_Tax.131.31"));
    Text_BagicTax->SetText(TaxText(MarketFee::Basic(sale.Market)));
    Image_CastleTax->SetActive(Game().PlayUIManager_->bCastleSystemOpen);
    // On the world market the second tax comes from the table and sale.Tax is ignored; elsewhere
    // sale.Tax is shown. The label changes with it.
    const int tax = isWorld ? TextDataHolder::GetTextData_Define().Number("iTax_World_Basic") : sale.Tax;
    Text_CastleTaxT->SetText(isWorld ? Words("ConfirmManager.SetConfirm_Tax.147.40")
                                     : Words("ConfirmManager.SetConfirm_Tax.142.40"));
    Text_CastleTax->SetText(TaxText(tax));
}

// --- Clans

void ConfirmManager::SetConfirm_MunpaSet(enum_BtnType btnType, int join, int recruit,
                                         Delegate_ConfirmReceive_MunpaSet dele, const std::string& title) {
    Begin(UsualText(title, "ConfirmManager.SetConfirm_MunpaSet.419.112"), MonpaMethodContainer, [this, dele] {
        // The visible marks are the only record of the choice. The first mark of each pair stands
        // for 0 and the other for 1.
        if (dele) dele(FreeCheckmark->ActiveSelf() ? 0 : 1, RecruitCheckmark->ActiveSelf() ? 0 : 1);
        return true;
    });
    Button_Cancel->SetActive(btnType == enum_BtnType::TwoBtn);
    ClickMunpaFreeJoin(join);
    ClickMunpaRecruit(recruit);
}
void ConfirmManager::ClickMunpaFreeJoin(int free) {
    // One mark of the pair is always on. Any number but 0 counts as the second choice, so a 2
    // would come back as 1.
    FreeCheckmark->SetActive(free == 0);
    ApplyCheckmark->SetActive(free != 0);
}
void ConfirmManager::ClickMunpaRecruit(int Recruit) {
    RecruitCheckmark->SetActive(Recruit == 0);
    NoRecruitCheckmark->SetActive(Recruit != 0);
}

void ConfirmManager::SetConfirm_CostInput(Delegate_ConfirmReceive_CostInput dele, const std::string& title) {
    Begin(UsualText(title, "ConfirmManager.SetConfirm_CostInput.161.91"), CostInputContainer, [this, dele] {
        const int dia = Typed(Input_Dia), coin = Typed(Input_Coin);
        // Compares with what the clan holds at the moment of the press. Empty fields count as 0
        // and pass if the clan's amounts aren't negative.
        const bool hasDia = HeldByClan(enum_CostType::Gold) >= dia;
        if (!hasDia || HeldByClan(enum_CostType::Coin) < coin) {
            // Diamonds go first: if both are short, the player hears of the diamonds alone.
            GameScreen::Toast(hasDia
                                  ? ClanShortageText(enum_CostType::Coin, coin, "ConfirmManager.ClickConfirm.495.81")
                                  : ClanShortageText(enum_CostType::Gold, dia, "ConfirmManager.ClickConfirm.490.81"));
            // Keeps the dialog open with both entries, so that the player can correct them.
            return false;
        }
        if (dele) dele(dia, coin);
        return true;
    });
    for (const Ref<InputField>& field : {Input_Dia, Input_Coin}) {
        field->ContentKind = InputField::Kind::WholeNumber;
        field->Grouped = true;
        // Removes the entries of the previous question, as the fields are shared.
        field->SetText("");
    }
    ShowHeldByClan(Text_Dia, enum_CostType::Gold);
    ShowHeldByClan(Text_Coin, enum_CostType::Coin);
}

// --- Answers

void ConfirmManager::NameCancel(const std::string& caption) {
    Text_Cancel->SetText(caption);
}

bool ConfirmManager::HasCancel() const {
    return Button_Cancel->ActiveSelf();
}
void ConfirmManager::ConfirmClose() {
    // ClickConfirm and ClickCancel get here as well, because the method is virtual, so the effect
    // ends whichever answer hides the dialog.
    CelebrateEff->SetActive(false);
    AnsweredDialog::ConfirmClose();
}

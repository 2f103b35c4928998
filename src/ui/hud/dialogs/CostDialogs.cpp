#include "ui/hud/dialogs/CostDialogs.h"

#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/hud/dialogs/DialogParts.h"

COMPONENT(UICon_ConfirmWin_Cost, DialogWindow,
          FIELDS(CostContainer, CostContainer2, Text_Title, Text_CostT, Text_Cost, Text_HoldT, Text_Hold, Image_Cost,
                 Text_HeldNote, Image_Hold, Button_Confirm, Button_Cancle, Text_CostContent, Text_CostT2,
                 Text_CostCoin2, Text_Held2, Image_CostIcon2, obj_CheckBoxBtn, obj_CheckBox, Text_CheckBox_Title,
                 _Rect_CheckBoxText, _Rect_CostContainer, originPos, includeCheckBoxPos, AutoQuestGuage,
                 AutoQuestSelectedObj, Text_Note),
          ACTIONS(Click_LeftBtn, Click_RightBtn, Click_CheckBox, EscapeClose))
OPTIONAL(UICon_ConfirmWin_Cost, Text_Note) // UICon_ConfirmWin_Cost_Ex has an explanation of its own instead
COMPONENT(UICon_ConfirmWin_Cost_Ex, UICon_ConfirmWin_Cost, FIELDS(_Text_Content, _Text_Alert), ACTIONS())
COMPONENT(UICon_ConfirmWin_CostInput, DialogWindow,
          FIELDS(Text_Title, Text_HoldingAmountT, Text_HoldingAmount, Text_Explain, Image_HoldingAmount_CostType,
                 InputField_Input, Obj_Explain),
          ACTIONS(Click_LeftBtn, Click_RightBtn))

void UICon_ConfirmWin_Cost::Close() {
    warp = WarpOf::Nobody;
    UICon::Close();
}

// --- Forms

void UICon_ConfirmWin_Cost::Begin(const std::string& title, const Ref<SceneObject>& form) {
    warp = WarpOf::Nobody; // the gauge of an earlier question may still run
    asked = 0;
    ShowPart(AutoQuestGuage, false);
    ShowPart(AutoQuestSelectedObj, false);
    Open();
    Text_Title->SetText(title);
    for (const Ref<SceneObject>& each : {CostContainer, CostContainer2}) each->SetActive(each == form);
    ShowPart(obj_CheckBoxBtn, false);
    ShowPart(Text_Note, false); // only prices have explanations
    AllowConfirm(true);         // the price of an earlier question may have been too high
}

void UICon_ConfirmWin_Cost::AllowConfirm(bool on) {
    const Ref<Image> button = Button_Confirm->GetComponent<Image>();
    SetUsable(button, on);
}

// The price stands higher if there is a box to tick below it.
void UICon_ConfirmWin_Cost::BeginPrice(const AskedPrice& price, const std::string& title, Box box) {
    Begin(title, CostContainer);
    _Rect_CostContainer->SetAnchoredPosition(box == Box::Shown ? includeCheckBoxPos : originPos);
    ShowPart(obj_CheckBoxBtn, box == Box::Shown);
    ShowPrice(price);
}

// What leaves the player's purse: gold can pay a price in Heughyeolgong.
static enum_CostType PaidWith(const AskedPrice& price) {
    const bool takesGold = price.Currency == enum_CostType::Heughyeolgong && price.SubCostType == enum_CostType::Gold;
    return takesGold ? enum_CostType::Gold : price.Currency;
}
void UICon_ConfirmWin_Cost::ShowPrice(const AskedPrice& price) {
    UIManager& manager = *UIManager::instance;
    const bool paysHimself = !price.Held;
    askedIn = PaidWith(price);
    asked = price.Cost;
    const int64_t held = paysHimself ? manager.GetValueOfPriceType(askedIn) : *price.Held;
    const bool isEnough = held >= asked;
    Text_CostT->SetText(price.Label);
    const bool isOtherMoney = askedIn != price.Currency; // a price in Heughyeolgong isn't red for lack of gold
    PriceLook::ShowPrice(Text_Cost, asked, isEnough || isOtherMoney);
    AllowConfirm(isEnough);
    if (!isEnough) Button_Confirm->SetWhyDead(ShortageText(manager.GetName_Goods(askedIn), asked, held));
    Text_HoldT->SetText(price.HeldLabel.empty() ? manager.GetName_Held(askedIn) : price.HeldLabel);
    Text_Hold->SetText(PriceLook::HeldText(held));
    const std::string note = paysHimself ? PriceLook::BothDiamonds(askedIn) : "";
    ShowPart(Text_HeldNote, !note.empty());
    Text_HeldNote->SetText(note);
    ShowPart(Text_Note, !price.Explanation.empty());
    WriteText(Text_Note, price.Explanation);
    Image_Cost->SetSprite(manager.GetSprite(manager.GetCostIconStr(price.Currency), AtlasType::BundleIconAtlas));
    Image_Hold->SetSprite(manager.GetSprite(manager.GetCostIconStr(askedIn), AtlasType::BundleIconAtlas));
}

void UICon_ConfirmWin_Cost::Wire(std::function<void()> confirm, std::function<void()> cancel) {
    Button_Confirm->OnClick.Clear();
    Button_Confirm->OnClick.Add(std::move(confirm));
    Button_Cancle->OnClick.Clear();
    Button_Cancle->OnClick.Add(std::move(cancel));
}

void UICon_ConfirmWin_Cost::EscapeClose() {
    Button_Cancle->OnClick.Fire();
}

void UICon_ConfirmWin_Cost::SetConfirm_Cost(const AskedPrice& price, Delegate_ConfirmReceive_Cost dele,
                                            const std::string& title) {
    BeginPrice(price, title, Box::None);
    warp = price.Warp;
    if (Game().bautoQuest && warp == WarpOf::Quest) StartGauge();
    Receive = std::move(dele);
    Wire([this] { ConfirmWarp(); }, [this] { CancelWarp(); });
}

// How much the player has of what the price asks for.
static int64_t HeldFor(const PicturedPrice& price) {
    if (price.Item != 0) return Game().CountToSpend(price.Item);
    return UIManager::instance->GetValueOfPriceType(price.Currency);
}
void UICon_ConfirmWin_Cost::ShowHeld(const PicturedPrice& price) {
    PriceLook::ShowPrice(Text_CostCoin2, PriceLook::HeldText(HeldFor(price)), true);
    Text_Held2->SetText("");
}
void UICon_ConfirmWin_Cost::ShowItemPrice(const PicturedPrice& price) {
    const int64_t held = HeldFor(price);
    PriceLook::ShowPrice(Text_CostCoin2, price.Cost, held >= price.Cost);
    Text_Held2->SetText(ReplaceAll(Words("SYSTEM.BASIC.CUR.COUNT.NUM"), "<NUM>", Amount(held)));
}
void UICon_ConfirmWin_Cost::ShowMoneyPrice(const PicturedPrice& price) {
    asked = price.Cost;
    askedIn = price.Currency;
    PriceLook::ShowPrice(Text_CostCoin2, asked, askedIn);
    Text_Held2->SetText(Words("SYSTEM.BASIC.GET") + " " + PriceLook::HeldText(HeldFor(price)));
}
void UICon_ConfirmWin_Cost::SetConfirm_CostUserType(UserCost costType, const PicturedPrice& price,
                                                    Delegate_ConfirmReceive_Cost dele) {
    Begin(Words("UIManager.ConfirmWin_CostUserType.2375.175"), CostContainer2);
    Text_CostContent->SetText(ReplaceAll(price.Content, "|", "\n"));
    Text_CostT2->SetText(price.Label);
    if (costType == UserCost::UserType)
        ShowHeld(price);
    else if (price.Item != 0)
        ShowItemPrice(price);
    else
        ShowMoneyPrice(price);
    const std::string picture = price.Item != 0 ? price.Picture : UIManager::instance->GetCostIconStr(price.Currency);
    Image_CostIcon2->SetSprite(UIManager::instance->GetSprite(picture, AtlasType::BundleIconAtlas));
    Receive = std::move(dele);
    Wire([this] { Click_RightBtn(); }, [this] { Click_LeftBtn(); });
}

void UICon_ConfirmWin_Cost::SetConfirm_Cost_IncludeCheckBox(const AskedPrice& price,
                                                            Delegate_ConfirmReceive_Cost_IncludeCheckBox dele,
                                                            const std::string& checkText, bool bCheck,
                                                            const std::string& title) {
    BeginPrice(price, title, Box::Shown);
    Text_CheckBox_Title->SetText(checkText);
    if (_Rect_CheckBoxText) _Rect_CheckBoxText->RebuildNow();
    Tick(bCheck);
    Receive_IncludeCheck = std::move(dele);
    Wire([this] { Click_RightBtn_CheckBox(); }, [this] { Click_LeftBtn_CheckBox(); });
}

// --- Warps while quests run automatically

void UICon_ConfirmWin_Cost::StartGauge() {
    AnswerWhenFull(*this, AutoQuestGuage, AutoQuestSelectedObj, [this] {
        const bool canPay = Button_Confirm->GetComponent<Image>()->TakesTouches;
        if (warp == WarpOf::Quest && canPay) Click_RightBtn();
    });
}
void UICon_ConfirmWin_Cost::EndGauge() {
    UIManager::instance->CloseAutoQuestGuage(&AutoQuestGuage->Object());
    ShowPart(AutoQuestSelectedObj, false);
}

void UICon_ConfirmWin_Cost::ConfirmWarp() {
    if (Game().bautoQuest && warp == WarpOf::Quest) {
        EndGauge();
        UIManager::instance->AllUIClose(false);
    } else if (Game().bautoQuest && warp == WarpOf::Player) {
        Game().StopAutoQuest();
    }
    Click_RightBtn();
}
void UICon_ConfirmWin_Cost::CancelWarp() {
    if (Game().bautoQuest && warp == WarpOf::Quest) {
        EndGauge();
        Game().StopAutoQuest();
        UIManager::instance->AllUIClose(false);
    }
    Click_LeftBtn();
}

// --- Answers

void UICon_ConfirmWin_Cost::Click_RightBtn() {
    warp = WarpOf::Nobody;
    Delegate_ConfirmReceive_Cost receive = Receive;
    if (receive) Dialogs::Pay(asked, askedIn, [receive] { receive(true); });
    Play_Sound("Sound_UI_Confirm");
    Close();
}
void UICon_ConfirmWin_Cost::Click_LeftBtn() {
    Delegate_ConfirmReceive_Cost receive = Receive;
    if (receive) receive(false);
    Play_Sound("Sound_UI_Cancle");
    Close();
}
void UICon_ConfirmWin_Cost::Click_RightBtn_CheckBox() {
    AnswerCheckBox(true, "Sound_UI_Check");
}
void UICon_ConfirmWin_Cost::Click_LeftBtn_CheckBox() {
    AnswerCheckBox(false, "Sound_UI_Cancle");
}
void UICon_ConfirmWin_Cost::AnswerCheckBox(bool confirm, const char* sound) {
    Delegate_ConfirmReceive_Cost_IncludeCheckBox receive = Receive_IncludeCheck;
    if (receive && confirm)
        Dialogs::Pay(asked, askedIn, [receive, ticked = isTicked] { receive(true, ticked); });
    else if (receive)
        receive(false, isTicked);
    Play_Sound(sound);
    Close();
}
void UICon_ConfirmWin_Cost::Click_CheckBox() {
    Tick(!isTicked);
    if (isTicked) Play_Sound("Sound_UI_Check");
}
void UICon_ConfirmWin_Cost::Tick(bool on) {
    isTicked = on;
    obj_CheckBox->SetActive(on);
}

// --- With an explanation

void UICon_ConfirmWin_Cost_Ex::SetConfirm_Cost_Ex(const AskedPrice& price, Delegate_ConfirmReceive_Cost dele,
                                                  const std::string& title, const std::string& content,
                                                  const std::string& alert) {
    SetConfirm_Cost(price, std::move(dele), title);
    _Text_Content->SetText(content);
    _Text_Alert->Object().SetActive(!alert.empty());
    _Text_Alert->SetText(alert);
    _Text_Alert->SetColor(TextColours::OfState(false));
    constexpr float Usual = 380, WithAlert = 450;
    if (Ref<SceneObject> inner = Object().FindBelow("InnerCon"))
        inner->Rectangle()->SetHeight(alert.empty() ? Usual : WithAlert);
}

// --- How much

void UICon_ConfirmWin_CostInput::ConfirmWin_CostInput(const AskedAmount& amount, Delegate_ConfirmReceive_Input5 dele) {
    UIManager& manager = *UIManager::instance;
    Open();
    Text_Title->SetText(amount.Title);
    Text_HoldingAmountT->SetText(amount.HeldLabel);
    Image_HoldingAmount_CostType->SetSprite(
        manager.GetSprite(manager.GetCostIconStr(amount.Currency), AtlasType::BundleIconAtlas));
    Text_HoldingAmount->SetText(PriceLook::HeldText(amount.Held));
    InputField_Input->Placeholder->SetText(amount.Placeholder);
    InputField_Input->SetText(amount.Suggested == 0 ? "" : ToText(amount.Suggested));
    Obj_Explain->SetActive(!amount.Explanation.empty());
    Text_Explain->SetText(amount.Explanation);
    Receive = std::move(dele);
}

void UICon_ConfirmWin_CostInput::Click_RightBtn() {
    if (!Receive) return Close();
    const std::string text = InputField_Input->GetText();
    const bool isNumber = text.find_first_not_of("0123456789") == std::string::npos;
    bool isDone = false;
    Guarded("amount of a dialog", [&] {
        if (const std::optional<int64_t> amount = isNumber ? ParseNumber<int64_t>(text) : std::nullopt) {
            const auto receive = Receive;
            receive(*amount);
            isDone = true;
        }
    });
    if (!isDone) {
        ToastWords("UI.COST.INPUT.ERROR.MSG.1");
        return;
    }
    Receive = nullptr;
    Close();
}

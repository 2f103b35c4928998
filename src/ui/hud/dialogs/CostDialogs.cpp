/*
 * Asks whether the player agrees to a price, or which amount he wants to enter. Every question
 * about a price passes through Begin, which stores the price and lets ShowPrice fill the window,
 * and then Wire, which connects the buttons. The stored price allows ShowPrice to run again when
 * the purse changes. Clicks end in Answer, which sends a yes through Dialogs::Pay and a no
 * straight to the receiver. Warps add a gauge that can answer by itself while quests run
 * automatically. The window for amounts is separate and stays open until its input was accepted.
 */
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
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"
#include "ui/framework/WindowKinds.h"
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

// The character may earn or spend something while the player thinks about a price.
static bool FollowsPurse(enum_UICon kind) {
    return WindowKinds::RefreshesWith<UICon_ConfirmWin_Cost>(
        {Refresh::Coins, Refresh::Items}, kind, [](UICon_ConfirmWin_Cost& question) { question.ShowPrice(); });
}
// Filling this array is what registers both windows for the refresh, once each while the program
// starts.
static const bool questionsFollowPurse[] = {FollowsPurse(enum_UICon::UICon_Confirm_Cost),
                                            FollowsPurse(enum_UICon::UICon_Confirm_Cost_Ex)};

void UICon_ConfirmWin_Cost::Close() {
    // The gauge's callback checks this member before it answers, so a gauge that is still running
    // can't confirm a closed question.
    warp = WarpOf::Nobody;
    UICon::Close();
}

// --- Forms

// What leaves the player's purse: gold can pay a price in Heughyeolgong.
static enum_CostType PaidWith(const AskedPrice& price) {
    const bool takesGold = price.Currency == enum_CostType::Heughyeolgong && price.SubCostType == enum_CostType::Gold;
    return takesGold ? enum_CostType::Gold : price.Currency;
}
// How much there is of what is paid.
static int64_t HeldFor(const AskedPrice& price) {
    // A number given by the caller goes first, then the count of the item if the price is in
    // items, and last the purse.
    if (price.Held) return *price.Held;
    if (price.Item != 0) return Game().CountToSpend(price.Item);
    return UIManager::instance->GetValueOfPriceType(PaidWith(price));
}

// Prepares the window for any of the forms. It resets the warp, so a caller that has one must set
// it afterwards. The window is opened and the form stored before ShowPrice, which depends on both
// the form and the price.
void UICon_ConfirmWin_Cost::Begin(Form form, const std::string& title, const AskedPrice& price) {
    const bool isExplained = form == Form::Explained || form == Form::Balance, hasBox = form == Form::WithBox;
    warp = WarpOf::Nobody; // the gauge of an earlier question may still run
    ShowPart(AutoQuestGuage, false);
    ShowPart(AutoQuestSelectedObj, false);
    Open();
    Text_Title->SetText(title);
    CostContainer->SetActive(!isExplained);
    CostContainer2->SetActive(isExplained);
    ShowPart(obj_CheckBoxBtn, hasBox);
    // The price stands higher if there is a box to tick below it.
    _Rect_CostContainer->SetAnchoredPosition(hasBox ? includeCheckBoxPos : originPos);
    ShowPart(Text_Note, !isExplained && !price.Explanation.empty());
    shownForm = form;
    // The price is kept as a copy because ShowPrice needs it again after the caller's own has
    // gone.
    shownPrice = price;
    ShowPrice();
}

// All questions about prices show them by this. It fills both forms, of which one is in view.
void UICon_ConfirmWin_Cost::ShowPrice() {
    UIManager& manager = *UIManager::instance;
    const AskedPrice& price = shownPrice;
    const bool isMoney = price.Item == 0;
    const int64_t held = HeldFor(price);
    askedIn = PaidWith(price);
    // Only money is handed to Pay in Answer. A price in items is passed on as 0, although canPay
    // below still compares the items.
    asked = isMoney ? price.Cost : 0;
    canPay = held >= price.Cost;
    const auto pictureOf = [&](enum_CostType currency) {
        return isMoney ? manager.GetSprite_Goods(currency)
                       : manager.GetSprite(price.Picture, AtlasType::BundleIconAtlas);
    };
    // If gold pays for a price in Heughyeolgong, askedIn and the price's currency differ, and the
    // price keeps its usual colour. The confirm button is still locked when there is too little
    // gold.
    const bool isOtherMoney = askedIn != price.Currency; // a price in Heughyeolgong isn't red for lack of gold
    for (const Ref<Text>& label : {Text_CostT, Text_CostT2}) label->SetText(price.Label);
    for (const Ref<Text>& label : {Text_Cost, Text_CostCoin2})
        PriceLook::ShowPrice(label, price.Cost, isMoney ? price.Currency : enum_CostType::Null, canPay || isOtherMoney);
    for (const Ref<Image>& picture : {Image_Cost, Image_CostIcon2}) picture->SetSprite(pictureOf(price.Currency));
    WriteText(Text_Note, price.Explanation);
    Text_CostContent->SetText(ReplaceAll(price.Explanation, "|", "\n"));

    // What there is to pay it.
    const enum_CostType heldIn = isMoney ? askedIn : enum_CostType::Null;
    Text_HoldT->SetText(price.HeldLabel.empty() ? manager.GetName_Held(askedIn) : price.HeldLabel);
    Text_Hold->SetText(PriceLook::HeldText(held, heldIn));
    Image_Hold->SetSprite(pictureOf(askedIn));
    Text_Held2->SetText(isMoney ? Words("SYSTEM.BASIC.GET") + " " + PriceLook::HeldText(held, heldIn)
                                : HeldPiecesText(held));
    // The note about diamonds describes the purse, so it is left out when the caller has given the
    // number held.
    const std::string note = price.Held ? "" : PriceLook::BothDiamonds(askedIn);
    ShowPart(Text_HeldNote, !note.empty());
    Text_HeldNote->SetText(note);
    // Comes after the general filling because it overwrites two of those texts: the place of the
    // price now shows what the player has.
    if (shownForm == Form::Balance) { // there is no price
        Text_CostCoin2->SetText(PriceLook::HeldText(held, heldIn));
        Text_Held2->SetText("");
    }

    // In the other two forms the player can confirm with too little, so the receiver has to cope
    // with that. An empty text leaves the button usable.
    const bool mustHaveIt = shownForm == Form::Usual || shownForm == Form::WithBox;
    SetUsableUnlessText(Button_Confirm->GetComponent<Image>(),
                        mustHaveIt && !canPay ? ShortageText(manager.GetName_Goods(askedIn), asked, held) : "");
}

void UICon_ConfirmWin_Cost::Wire(std::function<void()> confirm, std::function<void()> cancel) {
    // The same window serves many questions. Without clearing, one click would also give the
    // answers of those asked before.
    Button_Confirm->OnClick.Clear();
    Button_Confirm->OnClick.Add(std::move(confirm));
    Button_Cancle->OnClick.Clear();
    Button_Cancle->OnClick.Add(std::move(cancel));
}

void UICon_ConfirmWin_Cost::EscapeClose() {
    // Takes the way of the cancel button, so that the cancelling that was wired for this question
    // runs, with what it does for warps and the box.
    Button_Cancle->OnClick.Fire();
}

void UICon_ConfirmWin_Cost::SetConfirm_Cost(const AskedPrice& price, Delegate_ConfirmReceive_Cost dele,
                                            const std::string& title) {
    Begin(Form::Usual, title, price);
    // Set only after Begin, which clears it. The gauge follows because its answer depends on the
    // warp and on canPay, which ShowPrice has worked out by then.
    warp = price.Warp;
    if (Game().bautoQuest && warp == WarpOf::Quest) StartGauge();
    Receive_IncludeCheck = std::move(dele);
    Wire([this] { ConfirmWarp(); }, [this] { CancelWarp(); });
}

void UICon_ConfirmWin_Cost::SetConfirm_CostUserType(UserCost costType, const AskedPrice& price,
                                                    Delegate_ConfirmReceive_Cost dele) {
    Begin(costType == UserCost::UserType ? Form::Balance : Form::Explained,
          Words("UIManager.ConfirmWin_CostUserType.2375.175"), price);
    Receive_IncludeCheck = std::move(dele);
    Wire([this] { Click_RightBtn(); }, [this] { Click_LeftBtn(); });
}

void UICon_ConfirmWin_Cost::SetConfirm_Cost_IncludeCheckBox(const AskedPrice& price,
                                                            Delegate_ConfirmReceive_Cost_IncludeCheckBox dele,
                                                            const std::string& checkText, bool bCheck,
                                                            const std::string& title) {
    Begin(Form::WithBox, title, price);
    Text_CheckBox_Title->SetText(checkText);
    // The new text may need another width, so its layout is computed at once. The rectangle may be
    // absent.
    if (_Rect_CheckBoxText) _Rect_CheckBoxText->RebuildNow();
    Tick(bCheck);
    Receive_IncludeCheck = std::move(dele);
    Wire([this] { Click_RightBtn_CheckBox(); }, [this] { Click_LeftBtn_CheckBox(); });
}

// --- Warps while quests run automatically

void UICon_ConfirmWin_Cost::StartGauge() {
    AnswerWhenFull(*this, AutoQuestGuage, AutoQuestSelectedObj, [this] {
        // Checked when the gauge is full, not when it starts: the question may have been answered
        // meanwhile, or the purse may have changed. If the price can't be paid, the question
        // simply stays.
        if (warp == WarpOf::Quest && canPay) Click_RightBtn();
    });
}
void UICon_ConfirmWin_Cost::EndGauge() {
    UIManager::instance->CloseAutoQuestGuage(&AutoQuestGuage->Object());
    ShowPart(AutoQuestSelectedObj, false);
}

// A warp for a quest belongs to the automatic run, which goes on while the other windows close. A
// warp that the player chose himself ends the run. Both then confirm as usual.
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
    // Refusing the quest's warp stops the automatic run as well, whereas refusing one of the
    // player's own leaves it running.
    if (Game().bautoQuest && warp == WarpOf::Quest) {
        EndGauge();
        Game().StopAutoQuest();
        UIManager::instance->AllUIClose(false);
    }
    Click_LeftBtn();
}

// --- Answers

void UICon_ConfirmWin_Cost::Click_RightBtn() {
    Answer(true, "Sound_UI_Confirm");
}
void UICon_ConfirmWin_Cost::Click_RightBtn_CheckBox() {
    Answer(true, "Sound_UI_Check");
}
void UICon_ConfirmWin_Cost::Click_LeftBtn() {
    Answer(false, "Sound_UI_Cancle");
}
void UICon_ConfirmWin_Cost::Click_LeftBtn_CheckBox() {
    Answer(false, "Sound_UI_Cancle");
}
void UICon_ConfirmWin_Cost::Answer(bool confirm, const char* sound) {
    // Cleared first, so a gauge that fills during the answer doesn't give a second one.
    warp = WarpOf::Nobody;
    // The receiver and the tick are copied for Pay, so its callback doesn't depend on members that
    // the next question overwrites. Without a receiver the window only plays the sound and closes.
    const auto receive = Receive_IncludeCheck;
    if (receive && confirm)
        Dialogs::Pay(asked, askedIn, [receive, ticked = isTicked] { receive(true, ticked); });
    else if (receive)
        receive(false, isTicked);
    Play_Sound(sound);
    Close();
}
void UICon_ConfirmWin_Cost::Click_CheckBox() {
    Tick(!isTicked);
    UISoundManager::PlayTick(isTicked);
}
void UICon_ConfirmWin_Cost::Tick(bool on) {
    isTicked = on;
    obj_CheckBox->SetActive(on);
}

// --- With an explanation

void UICon_ConfirmWin_Cost_Ex::SetConfirm_Cost_Ex(const AskedPrice& price, Delegate_ConfirmReceive_Cost dele,
                                                  const std::string& title, const std::string& content,
                                                  const std::string& alert) {
    // The base fills the price, the title and the buttons first; the rest adds only what this
    // window has besides.
    SetConfirm_Cost(price, std::move(dele), title);
    _Text_Content->SetText(content);
    _Text_Alert->Object().SetActive(!alert.empty());
    _Text_Alert->SetText(alert);
    _Text_Alert->SetColor(TextColours::OfState(false));
    constexpr float Usual = 380, WithAlert = 450;
    // An alert needs 70 more in height. If the inner part isn't found, the height stays as it is.
    if (Ref<SceneObject> inner = Object().FindBelow("InnerCon"))
        inner->Rectangle()->SetHeight(alert.empty() ? Usual : WithAlert);
}

// --- How much

void UICon_ConfirmWin_CostInput::ConfirmWin_CostInput(const AskedAmount& amount, Delegate_ConfirmReceive_Input5 dele) {
    UIManager& manager = *UIManager::instance;
    Open();
    Text_Title->SetText(amount.Title);
    Text_HoldingAmountT->SetText(amount.HeldLabel);
    Image_HoldingAmount_CostType->SetSprite(manager.GetSprite_Goods(amount.Currency));
    Text_HoldingAmount->SetText(PriceLook::HeldText(amount.Held, amount.Currency));
    InputField_Input->Placeholder->SetText(amount.Placeholder);
    // A suggestion of 0 leaves the field empty, so that the placeholder can be seen.
    InputField_Input->SetText(amount.Suggested == 0 ? "" : ToText(amount.Suggested));
    Obj_Explain->SetActive(!amount.Explanation.empty());
    Text_Explain->SetText(amount.Explanation);
    Receive = std::move(dele);
}

// Passes the typed amount on and closes only if that worked. Without a receiver, which is also the
// state after a successful answer, it just closes.
void UICon_ConfirmWin_CostInput::Click_RightBtn() {
    if (!Receive) return Close();
    const std::string text = InputField_Input->GetText();
    // Signs, points and spaces are refused, so "-5" and "1.5" don't count as numbers. An empty
    // text passes this test and is left to ParseNumber.
    const bool isNumber = text.find_first_not_of("0123456789") == std::string::npos;
    bool isDone = false;
    Guarded("amount of a dialog", [&] {
        if (const std::optional<int64_t> amount = isNumber ? ParseNumber<int64_t>(text) : std::nullopt) {
            const auto receive = Receive;
            receive(*amount);
            // Set after the receiver has returned, so an amount it didn't get through leads to the
            // message below and the player can type another.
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

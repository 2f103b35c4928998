// Writing a note: to whom, what it costs, and why it may not be sent.
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Social.h"
#include "protocol/enums/ClanActions.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/older/PlayUIManager.h"
#include "ui/social/MailWindow.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
using enum CP_Note_Send::Receiver;
} // namespace

void MailWindow::EmptyFields() {
    for (const Ref<InputField>& field : {InputContainer_Receiver, InputContainer_Title, InputContainer_Content})
        field->SetText("");
}
// The order matters: choosing the receiver type overwrites the receiver field and EmptyFields
// clears it, so the name is filled in last. WhyNotTo never refuses ToPlayer, so a new note always
// starts with that type.
void MailWindow::NoteWritingOpen(const std::string& strReceiver) {
    ClickNoteReceiverType(ToPlayer);
    EmptyFields();
    InputContainer_Receiver->SetText(strReceiver);
}

std::optional<MailWindow::Refusal> MailWindow::WhyNotTo(int iType) const {
    // Both clan types need a clan, but each has its own refusal. The right is checked last because
    // it reads the clan's iClass, which needs a clan that isn't null.
    const std::shared_ptr<MunpaInfo> clan = OwnClanInfo();
    if (iType == ToOwnClan && !clan) return Refusal::NoClan;
    if (iType == ToOtherClan && !clan) return Refusal::NoClanToWriteFor;
    if (iType == ToOtherClan && !MayInClan(MunpaMemberClass{clan->iClass}, ClanRight::WriteToClans))
        return Refusal::NoElder;
    return {};
}

void MailWindow::ClickNoteReceiverType(int iType) {
    // A refusal leaves the former type, price and buttons as they were.
    if (const std::optional<Refusal> refusal = WhyNotTo(iType)) return Tell(*refusal);
    iReceiverType = iType;
    // WhyNotTo has made sure that the own clan exists here. For the other types the field is
    // emptied, so a name typed for one type isn't kept for another.
    InputContainer_Receiver->SetText(iType == ToOwnClan ? OwnClanInfo()->MunpaName : "");
    ShowReceiverType(iType);
    ShowPrice();
    for (int i = 0; i < Button_Type1_Receiver.Count(); ++i) SetChosen(Button_Type1_Receiver[i], i == iType);
}

void MailWindow::ShowPrice() {
    // The price depends on iReceiverType, so the type must be set before this is called.
    NoteSendCost = CP_Note_Send::PriceTo(iReceiverType);
    // An unlit button can still be pressed, and then says what is missing.
    SetLit(Button_Send, PriceLook::ShowPrice(Text_CostCoin, NoteSendCost, enum_CostType::Coin));
}
// Lights or dims the send button when the player's coins change while he is writing.
static const bool buttonFollowsMoney = News::Hears(Refresh::Coins, [] {
    if (const auto window = MailWindow::Opened()) window->ShowPrice();
});

// Returns the first objection only, so the player hears of one thing at a time: receiver, then
// title, text and money.
std::optional<MailWindow::Refusal> MailWindow::WhyNotSend() const {
    if (const std::optional<Refusal> refusal = WhyNotTo(iReceiverType)) return refusal; // he has left his clan since
    const std::string& receiver = InputContainer_Receiver->GetText();
    if (receiver.empty()) return Refusal::NoReceiver;
    if (InputContainer_Title->GetText().empty()) return Refusal::NoTitle;
    if (InputContainer_Content->GetText().empty()) return Refusal::NoText;
    // Having exactly the price is enough: 10 coins pay for a note that costs 10.
    if (Game().money < NoteSendCost) return Refusal::NoMoney;
    // Only a player's name is compared with one's own; a clan's name isn't.
    if (iReceiverType == ToPlayer && IsOwnName(receiver)) return Refusal::ToOneself;
    return {};
}
void MailWindow::ClickSend() {
    if (const std::optional<Refusal> refusal = WhyNotSend())
        Tell(*refusal);
    else
        SendNote();
}
// Checks nothing itself and relies on ClickSend having asked WhyNotSend first.
void MailWindow::SendNote() {
    Game().networkMain->NoteSend(iReceiverType, InputContainer_Receiver->GetText(), InputContainer_Title->GetText(),
                                 InputContainer_Content->GetText());
}

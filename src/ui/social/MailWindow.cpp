#include "ui/social/MailWindow.h"

#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Social.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Social.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/social/MailData.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// clang-format off
COMPONENT(MailWindow, UICon,
    FIELDS(MailContainer, NoteContainer, NoteReadContainer, NoteWritingContainer, Button_Type1_AllGain,
        Button_Type1_AllDel, Button_Type1_Block, Button_Reply, Button_Send, Image_FromType, Button_Type1_Receiver, Text_From, Text_Title,
        Text_SendTime, Text_CostCoin, InputContainer_Receiver, InputContainer_Title, InputContainer_Content),
    ACTIONS(Open, ClickTab, ClickAllMailGain, ClickAllNoteDel, ClickBack, ClickReply, ClickBlock, ClickDel,
        ClickNoteReceiverType, ClickSend))
// clang-format on

namespace {
enum Taking { One = 1, All = 2 };
enum Receiver { Player, OwnClan, OtherClan };

} // namespace

void MailWindow::Dress(const Ref<Image>& button, const char* sprite, bool takesTouches) {
    if (!button) return;
    if (const auto found = UIManager::instance->GetSprite(sprite, AtlasType::BundleUIAtlas))
        button->SetSprite(found);
    else
        button->SetSpriteName(sprite);
    button->TakesTouches = takesTouches;
    SetPale(button, !takesTouches);
}

void MailWindow::MainTab(::MailTab tab, const std::string& strReplyName) {
    ShowTab(tab);
    MailTab = tab;
    ShowPart(MailContainer, tab == MailTab::Mail);
    ShowPart(NoteContainer, tab == MailTab::Note);
    ShowPart(NoteReadContainer, false);
    ShowPart(NoteWritingContainer, tab == MailTab::NoteWriting);
    AskForList();
    if (tab == MailTab::NoteWriting) NoteWritingOpen(strReplyName);
}
void MailWindow::HasCome(::MailTab tab) {
    const bool isMail = tab == MailTab::Mail;
    (isMail ? knowsMail : knowsNotes) = false;
    if (IsShown(isMail ? MailContainer : NoteContainer)) AskForList();
}
static void RequestList(MailTab tab) {
    if (tab == MailTab::Mail) Game().networkMain->GetMailList();
    if (tab == MailTab::Note) Game().networkMain->GetNoteList();
}
// What has come since the last list waits until there may be another.
void MailWindow::AskForList() {
    constexpr float UntilAskedAgain = 3; // lists can't be had more often
    RequestList(MailTab);
    After("what has come since", UntilAskedAgain, [this] {
        const bool isKnown = MailTab == MailTab::Mail ? knowsMail : knowsNotes;
        if (!isKnown && Object().ActiveInHierarchy()) RequestList(MailTab);
    });
}

// --- Mail

void MailWindow::MailListResult(std::span<const Mail> mail) {
    knowsMail = true;
    dicMail.Clear();
    for (const Mail& one : mail)
        if (one.m_MailUnique != 0 && !dicMail.Contains(one.m_MailUnique))
            dicMail.Add(one.m_MailUnique, std::make_shared<MailData>(one));
    SetMailList();
}

// Answers don't say which mail they are for.
static bool IsMailAwaited() {
    return MustWaitFor(CP_Mail::ProtocolId);
}
void MailWindow::MailGain(uint32_t uUnique) {
    if (!dicMail.Contains(uUnique) || IsMailAwaited()) return;
    uTempUnique = uUnique;
    iTempType = One;
    Game().networkMain->GetMail(uUnique, One);
}
void MailWindow::ClickAllMailGain() {
    if (IsMailAwaited()) return;
    iTempType = All;
    Game().networkMain->GetMail(0, All);
}
void MailWindow::MailGainResult() {
    if (iTempType == One)
        dicMail.Remove(uTempUnique);
    else
        dicMail.Clear();
    SetMailList();
    UpdateBadges();
}
void MailWindow::TimeOut(uint32_t uUnique) {
    if (dicMail.Remove(uUnique)) After("closing the gap", 0, [this] { SetMailList(); });
}

// --- Notes

bool MailWindow::IsUnread(const NoteData& note) const {
    return note.m_byRead == 0;
}
int MailWindow::UnreadNotes() const {
    int count = 0;
    for (const auto& [unique, note] : dicNote) count += IsUnread(*note);
    return count;
}
List<uint32_t> MailWindow::FirstNotes(bool onlyUnread) const {
    List<uint32_t> notes = List<uint32_t>::Sized(MostAtOnce);
    int count = 0;
    for (const auto& [unique, note] : dicNote)
        if (count < MostAtOnce && (!onlyUnread || IsUnread(*note))) notes[count++] = unique;
    return notes;
}

void MailWindow::NoteListResult(std::span<const NoteList> note) {
    knowsNotes = true;
    dicNote.Clear();
    for (const NoteList& one : note)
        if (one.m_NoteUnique != 0 && !dicNote.Contains(one.m_NoteUnique))
            dicNote.Add(one.m_NoteUnique, std::make_shared<NoteData>(one));
    SetNoteList();
}

void MailWindow::NoteRead(uint32_t uUnique) {
    if (dicNote.Contains(uUnique)) Game().networkMain->NoteRead(uUnique);
}
void MailWindow::NoteReadResult(uint32_t uUnique, const std::string& strComment) {
    const std::shared_ptr<NoteData> note = dicNote.Get(uUnique);
    if (!note) return MainTab(MailTab::Note, "");
    uTempUnique = uUnique;
    note->m_byRead = 1;
    ShowPart(NoteContainer, false);
    ShowPart(NoteReadContainer, true);
    for (int i = 0; i < Image_FromType.Count(); ++i) ShowPart(Image_FromType[i], i == note->m_byType);
    Text_From->SetText(PlayerText(note->m_wszSendName.Text()));
    SetBlockBtn(note->m_wszSendName);
    Text_Title->SetText(PlayerText(note->m_wszTitle.Text()));
    ShowNote(*note, strComment);
    UpdateBadges();
}

void MailWindow::ClickAllNoteDel() {
    if (!dicNote.Empty()) Game().networkMain->AllNoteDel(FirstNotes(false));
}
void MailWindow::AllNoteDelResult() {
    dicNote.Clear();
    SetNoteList();
    UpdateBadges();
}
void MailWindow::TimeOut_Note(uint32_t uUnique) {
    if (dicNote.Remove(uUnique)) After("closing the gap", 0, [this] { SetNoteList(); });
}

// --- The note that is read

void MailWindow::ClickBack() {
    ShowPart(NoteContainer, true);
    ShowPart(NoteReadContainer, false);
    if (!knowsNotes) AskForList(); // one has come while another was read
}
void MailWindow::ClickReply() {
    MainTab(MailTab::NoteWriting, Text_From->GetText());
}
void MailWindow::SetBlockBtn(const std::string& strName) {
    const bool isBlocked = Game().dic_BlockUser_New.Contains(strName);
    Dress(Button_Type1_Block, isBlocked ? Look().Off : Look().On, !isBlocked);
    Dress(Button_Reply, isBlocked ? Look().Off : Look().On, !isBlocked);
}
void MailWindow::ClickBlock() {
    constexpr int Block = 1;
    Game().networkMain->UserBlock(Text_From->GetText(), Block, 0);
}
void MailWindow::BlockResult() {
    if (IsShown(NoteReadContainer)) SetBlockBtn(Text_From->GetText());
}
void MailWindow::ClickDel() {
    Game().networkMain->NoteDel(uTempUnique);
}
void MailWindow::NoteDelResult() {
    if (!dicNote.Remove(uTempUnique)) return;
    uTempUnique = 0;
    SetNoteList();
    MainTab(MailTab::Note, "");
    UpdateBadges();
}

// --- Writing

void MailWindow::EmptyFields() {
    for (const Ref<InputField>& field : {InputContainer_Receiver, InputContainer_Title, InputContainer_Content})
        field->SetText("");
}
void MailWindow::NoteWritingOpen(const std::string& strReceiver) {
    ClickNoteReceiverType(Player);
    EmptyFields();
    InputContainer_Receiver->SetText(strReceiver);
}

std::optional<MailWindow::Refusal> MailWindow::WhyNotTo(int iType) const {
    const std::shared_ptr<MunpaInfo> clan = OwnClanInfo();
    if (iType == OwnClan && !clan) return Refusal::NoClan;
    if (iType == OtherClan && !clan) return Refusal::NoClanToWriteFor;
    if (iType == OtherClan && clan->iClass == 0) return Refusal::NoElder;
    return {};
}

void MailWindow::ClickNoteReceiverType(int iType) {
    if (const std::optional<Refusal> refusal = WhyNotTo(iType)) return Tell(*refusal);
    iReceiverType = iType;
    NoteSendCost = iType == OwnClan ? 20000 : iType == OtherClan ? 10000 : 2000;
    InputContainer_Receiver->SetText(iType == OwnClan ? OwnClanInfo()->MunpaName : "");
    ShowReceiverType(iType);
    SetLit(Button_Send,
           Prices::ShowPrice(Text_CostCoin, NoteSendCost, Game().money)); // pressed, it says what is missing
    for (int i = 0; i < Button_Type1_Receiver.Count(); ++i)
        Dress(Button_Type1_Receiver[i], i == iType ? Look().On : Look().Off, true);
}

std::optional<MailWindow::Refusal> MailWindow::WhyNotSend() const {
    const std::string& receiver = InputContainer_Receiver->GetText();
    if (receiver.empty()) return Refusal::NoReceiver;
    if (InputContainer_Title->GetText().empty()) return Refusal::NoTitle;
    if (InputContainer_Content->GetText().empty()) return Refusal::NoText;
    if (Game().money < NoteSendCost) return Refusal::NoMoney;
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    if (iReceiverType == Player && own && receiver == own->userName) return Refusal::ToOneself;
    return {};
}
void MailWindow::ClickSend() {
    if (const std::optional<Refusal> refusal = WhyNotSend())
        Tell(*refusal);
    else
        SendNote();
}
void MailWindow::SendNote() {
    Game().networkMain->NoteSend(iReceiverType, InputContainer_Receiver->GetText(), InputContainer_Title->GetText(),
                                 InputContainer_Content->GetText());
}

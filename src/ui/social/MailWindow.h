// What the newer and the older window of mail and notes share: everything that the player can do with the letters and
// notes in the mailbox (game/state/Mailbox.h). Each window has its own way to show them.
#pragma once

#include "protocol/enums/Social.h"
#include "ui/framework/UICon.h"

class Image;
class InputField;
class Text;
class Mailbox;
struct NoteData;

class MailWindow : public UICon {
public:
    void ClickTab(::MailTab tab) { MainTab(tab, ""); }
    // Asks for the tab's list; strReplyName: the receiver of a new note.
    void MainTab(::MailTab tab, const std::string& strReplyName);
    void ListsChanged(::MailTab tab); // called when the mailbox has changed
    static Ref<MailWindow> Opened();  // the open one of the two windows, or null

    // --- Mail
    void MailGain(uint32_t uUnique);
    void ClickAllMailGain();

    // --- Notes
    void NoteRead(uint32_t uUnique);
    void NoteReadResult(uint32_t uUnique, const std::string& strComment); // strComment: the whole text
    void ClickAllNoteDel();

    // --- The note that is read
    virtual void ClickBack();
    void ClickReply();
    void ClickBlock();
    void BlockResult(); // somebody was blocked or released
    void ClickDel();

    // --- Writing (MailWindow_Writing.cpp)
    void ClickNoteReceiverType(int iType); // iType: a CP_Note_Send::Receiver
    void ShowPrice();                      // of the note; also called whenever the receiver's name changes
    void ClickSend();
    virtual void NoteSendResult(int result) = 0;

    ::MailTab MailTab{};
    int NoteSendCost = 0; // coins

    Ref<SceneObject> MailContainer, NoteContainer, NoteReadContainer, NoteWritingContainer;
    Ref<Image> Button_Type1_AllGain, Button_Type1_AllDel, Button_Type1_Block, Button_Send;
    List<Ref<Image>> Image_FromType; // a picture for each kind of sender
    List<Ref<Image>> Button_Type1_Receiver;
    Ref<Text> Text_From, Text_Title, Text_SendTime, Text_CostCoin;
    Ref<InputField> InputContainer_Receiver, InputContainer_Title, InputContainer_Content;

protected:
    enum class Refusal {
        NoClan,
        NoClanToWriteFor,
        NoElder,
        NoReceiver,
        NoTitle,
        NoText,
        NoMoney,
        ToOneself,
        ForbiddenWord
    };

    virtual void ShowTab(::MailTab tab) = 0;
    virtual void SetMailList() = 0;
    virtual void SetNoteList() = 0;
    virtual void ShowNote(const NoteData& note, const std::string& text) = 0;
    virtual void NoteWritingOpen(const std::string& strReceiver);
    virtual void ShowReceiverType(int /*iType*/) {}
    virtual void SendNote(); // called once WhyNotSend has no objection
    virtual void Tell(Refusal refusal) = 0;

    static Mailbox& Box();
    static List<uint32_t> FirstNotes(bool onlyUnread); // as many notes as fit into a request
    void SetBlockBtn();                                // a blocked sender can't be blocked again
    void EmptyFields();

    uint32_t uTempUnique = 0; // the note that is read; 0 while none is
    int iReceiverType = 0;

private:
    std::string Sender() const; // of the note that is read
    void AskForList();          // for the list of the shown tab
    void NoteDelResult();       // the note that was read is gone
    std::optional<Refusal> WhyNotTo(int iType) const;
    std::optional<Refusal> WhyNotSend() const;
};

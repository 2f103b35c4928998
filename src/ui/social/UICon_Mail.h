// Mail with its attachments, notes of other players, and writing one.
#pragma once

#include "ui/social/MailWindow.h"

class InfinitScroll;
class ListItem_Mail;
class ListItem_Note;
class ScrollView;

class UICon_Mail : public MailWindow {
public:
    void Open() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    void ClickBack() override;
    void ClickAllNoteRead();
    void NoteWriteReceiveContenChange(); // shows how long the written note is
    void SendMail(bool confirm);         // confirm: the player agrees to the price
    void NoteSendResult(int result) override;

    void Update_BadgeState(); // the red dots of the tabs

    List<Ref<Text>> Text_MainTab;
    List<Ref<SceneObject>> Obj_MainTabSelected;
    Ref<SceneObject> _obj_Badge_Parent_MainTap_Mail, _obj_Badge_Parent_MainTap_Note;
    Ref<InfinitScroll> InfinitScroll_Mail, InfinitScroll_Note;
    Ref<SceneObject> _Obj_NoneMail, _Obj_NoneNote;
    Ref<Image> Button_Type1_AllRead;
    Ref<Text> Input_OnlyRead; // the text of the opened note
    Ref<ScrollView> _Scroll;
    Ref<Text> Text_ReceiverName, _Text_ReceiverOver;

protected:
    void ShowTab(::MailTab tab) override;
    void SetMailList() override;
    void SetNoteList() override;
    void ShowNote(const NoteData& note, const std::string& text) override;
    void NoteWritingOpen(const std::string& strReceiver) override;
    void ShowReceiverType(int iType) override;
    void SendNote() override;
    void Tell(Refusal refusal) override;

private:
    void SetListItem_Mail(ListItem_Mail& row, uint32_t key);
    void SetListItem_Note(ListItem_Note& row, uint32_t key);

    List<uint32_t> list_MailUnique, list_NoteUnique; // the ids of what the rows show
};

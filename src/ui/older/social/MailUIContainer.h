// The older window of mail and notes. MailWindow has what it shares with the newer one.
#pragma once

#include "ui/social/MailWindow.h"

class ListItem_Mail;
class ListItem_Note;

class MailUIContainer : public MailWindow {
public:
    void Open() override;
    void Close() override;
    void CallUIAllOff();         // called when all older windows close
    void ClickAllNoteDelCheck(); // chooses all notes for deleting, or none
    void ClickBack() override;
    void NoteSendResult(int result) override;

    Ref<SceneObject> TitleContainer; // holds the bar with the player's money while this window is open
    List<Ref<SceneObject>> TabCheckmark;
    Ref<SceneObject> AllDelCheckMark; // shown while all notes are chosen
    Ref<Text> Text_Content;           // the text of the opened note
    List<Ref<ListItem_Mail>> ListItem_Mail_;
    List<Ref<ListItem_Note>> ListItem_Note_;

protected:
    void ShowTab(::MailTab tab) override;
    void SetMailList() override;
    void SetNoteList() override;
    void ShowNote(const NoteData& note, const std::string& text) override;
    void SendNote() override;
    void Tell(Refusal refusal) override;
};
